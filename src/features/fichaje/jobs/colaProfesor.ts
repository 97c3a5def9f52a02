/*
 * Queues the events that `postFichajesProfesor` sends, each under its own identity.
 */
import { crearCola } from './crearCola';
import { postFichajesProfesor } from '../services/profesor';

export const colaProfesor = crearCola({
  name: 'fichaje-profesor-store',
  post: postFichajesProfesor,
  owner: 'identity',
});

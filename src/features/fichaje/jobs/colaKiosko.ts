import { crearCola } from './crearCola';
import { esTokenRechazado, postFichajes } from '../services/kiosko';

/** It sends with nobody signed in. While its token is refused, the events wait for a new pairing. */
export const colaKiosko = crearCola({
  name: 'fichaje-kiosko-store',
  post: postFichajes,
  owner: 'nobody',
  esDelRemitente: esTokenRechazado,
});

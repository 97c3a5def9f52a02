import type { Area } from '../platform';
import { aula } from './aula';
import { identidad } from './identidad';
import { imagen } from './imagen';
import { sesion } from './sesion';

/** Every area of the platform, a file each. */
export const areas: Area<any>[] = [sesion, aula, identidad, imagen];

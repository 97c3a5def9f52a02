import type { Area } from '../area';
import { agenda } from './agenda';
import { aula } from './aula';
import { captura } from './captura';
import { identidad } from './identidad';
import { imagen } from './imagen';
import { sesion } from './sesion';

/** Every area of the platform, a file each. */
export const areas: Area<any>[] = [sesion, agenda, aula, captura, identidad, imagen];

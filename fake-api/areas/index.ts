import type { Area } from '../platform';
import { sesion } from './sesion';

/** Every area of the platform, a file each. */
export const areas: Area<any>[] = [sesion];

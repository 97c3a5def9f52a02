/*
 * Registers the student's actions among the account rows, with their component behind a dynamic
 * import.
 */
import { addAccountRows } from '@/shared/session/accountRows';

addAccountRows('alumno', 'actions', () => import('./components/AccionesEnCuenta'));

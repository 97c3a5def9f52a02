/*
 * Registers the instructor's agenda actions for the account rows, behind a dynamic import.
 */
import { addAccountRows } from '@/shared/session/accountRows';

addAccountRows('profesor', 'actions', () => import('./components/AccionesEnCuenta'));

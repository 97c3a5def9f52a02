/*
 * Registers PlanEnCuenta for 'alumno' accounts, importing it only when the callback runs.
 */
import { addAccountRows } from '@/shared/session/accountRows';

addAccountRows('alumno', 'summary', () => import('./components/PlanEnCuenta'));

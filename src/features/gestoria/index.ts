export { useCitasSemana } from './hooks/useCitasSemana';
export type { Cita } from './services/citas';

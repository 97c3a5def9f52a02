export { BOLSA_COLOR } from './colores';
export { useBolsaEstado } from './queries';

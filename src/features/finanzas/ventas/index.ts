export { useVentas } from './queries';
export type { Venta } from './services/registros';

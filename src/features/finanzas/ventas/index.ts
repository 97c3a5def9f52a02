export { useVentas } from './queries';
export { pendienteDeVenta } from './rules/estadoDeVenta';
export type { Venta } from './services/registros';

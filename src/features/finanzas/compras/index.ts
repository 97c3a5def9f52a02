export { useCompras } from './queries';
export { importesDeCompra } from './rules/compra';
export type { Recibida } from './services/registros';

export { useCompras } from './queries';
export type { Recibida } from './services/registros';

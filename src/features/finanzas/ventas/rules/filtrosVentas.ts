/**
 * Holds the choices of the type and state filters, both starting at 'todas', and words the list
 * when it has no sales to show.
 */
const OPCIONES_TIPO_VENTA = [
  { value: 'todas', label: 'Todas' },
  { value: 'factura', label: 'Facturas' },
  { value: 'rectificativa', label: 'Rectificativas' },
] as const;

const OPCIONES_ESTADO_VENTA = [
  { value: 'todas', label: 'Todas' },
  { value: 'pendiente_vencida', label: 'Por cobrar' },
  { value: 'pendiente', label: 'Pendientes' },
  { value: 'vencida', label: 'Vencidas' },
  { value: 'parcial', label: 'Parciales' },
  { value: 'pagada', label: 'Cobradas' },
  { value: 'anulada', label: 'Anuladas' },
] as const;

export const FILTROS_VENTAS = {
  tipo: { titulo: 'Tipo', opciones: OPCIONES_TIPO_VENTA, defecto: 'todas' },
  estado: { titulo: 'Estado', opciones: OPCIONES_ESTADO_VENTA, defecto: 'todas' },
} as const;

/**
 * A missing issuer wins over whatever filter is set.
 */
export function tituloSinVentas(sinEmisora: boolean, estado: string) {
  if (sinEmisora) return 'Sin emisora';
  // Only the combined 'pendiente_vencida' has its own text; 'pendiente' or 'vencida' alone get the
  // general one.
  return estado === 'pendiente_vencida' ? 'Nada pendiente de cobro' : 'Sin ventas con estos filtros';
}

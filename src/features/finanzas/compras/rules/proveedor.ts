import type { ProveedorRef } from '../services/proveedores';

/** Whether the books know the supplier. */
export const identificado = (proveedor: ProveedorRef | null) =>
  Boolean(proveedor?.contacto_id || proveedor?.cuenta_codigo);

/** A supplier as it is sent: one of the books, or a new one to be opened. Null when it is neither. */
export function proveedorDeCuerpo(proveedor: ProveedorRef | null) {
  if (!proveedor) return null;
  const { contacto_id, cuenta_codigo, nombre, nif } = proveedor;
  if (identificado(proveedor)) return { contacto_id, cuenta_codigo, nombre, nif };
  return nombre && nif ? { nuevo: { nombre, nif } } : null;
}

import { formatEuros } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';

/** Stands for a figure that is not known. */
export const SIN_DATO = '—';

/** "Adscrito a Autoescuela Faro · 29 €": on which terms a student is taught. */
export function textoSombreroYPrecio(
  { sombrero, precio_clase }: { sombrero: string | null; precio_clase: number | null },
  autoescuela: string | null,
) {
  const adscrito = autoescuela ? `Adscrito a ${autoescuela}` : 'Adscrito';
  return unir(
    sombrero === 'adscrito' ? adscrito : 'Independiente',
    precio_clase !== null && formatEuros(precio_clase),
  );
}

/** From 0 to 100; nothing of a goal that is not known. */
export const porcentajeProgreso = (hecho: number, meta: number | null) =>
  meta && meta > 0 ? Math.min(100, Math.max(0, Math.round((hecho / meta) * 100))) : 0;

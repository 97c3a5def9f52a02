import { dateDe } from '@/shared/format/calendario';

const MESES_INACTIVO = 2;
/** 30.44 days. */
const MES_MS = 2_630_016_000;

/** Whole months since the day began; null for what is no day. */
function mesesDesde(fecha: string | null, ahora: number): number | null {
  const dia = dateDe(fecha ?? '');
  return dia && Math.floor((ahora - dia.getTime()) / MES_MS);
}

/** The months without a class, once they are enough to call the student inactive; else null. */
export function mesesInactivo(ultimaClase: string | null, ahora: number): number | null {
  const meses = mesesDesde(ultimaClase, ahora);
  return meses !== null && meses >= MESES_INACTIVO ? meses : null;
}

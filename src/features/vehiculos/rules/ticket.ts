import type { DatosTicket } from '../services/tickets';

/** The six texts of a fuel form. */
export type CamposTicket = Record<keyof DatosTicket, string>;

export const TICKET_VACIO: CamposTicket = {
  fecha: '',
  hora: '',
  importe: '',
  litros: '',
  km: '',
  gasolinera: '',
};

/** Lays the values that a reading or a recorded ticket has over a form; its other fields stay. */
export function rellenar(
  campos: CamposTicket,
  valores: Partial<Record<keyof CamposTicket, string | number | null>>,
  decimal: '.' | ',',
): CamposTicket {
  const texto = (campo: keyof CamposTicket) => String(valores[campo] ?? campos[campo]);
  const cifra = (campo: 'importe' | 'litros') =>
    valores[campo]?.toString().replace('.', decimal) ?? campos[campo];
  return {
    fecha: texto('fecha'),
    hora: texto('hora'),
    importe: cifra('importe'),
    litros: cifra('litros'),
    km: texto('km'),
    gasolinera: texto('gasolinera'),
  };
}

/** What is sent of a form; null when its amount is blank, no number or negative. The platform judges the rest. */
export function datosDe({ fecha, hora, importe, litros, km, gasolinera }: CamposTicket): DatosTicket | null {
  const euros = Number(importe.replace(',', '.'));
  if (!importe.trim() || !Number.isFinite(euros) || euros < 0) return null;
  return {
    fecha: fecha.trim() || null,
    hora: hora.trim() || null,
    importe: euros,
    litros: litros.trim() ? litros.replace(',', '.') : null,
    km: km.trim() ? km : null,
    gasolinera: gasolinera.trim() || null,
  };
}

export const ROLES = ['comprador', 'vendedor'] as const;
export type Rol = (typeof ROLES)[number];

/** Every list of steps keeps this order. */
export const PASOS_CAPTURA = [
  'parte_comprador',
  'parte_vendedor',
  'nfc_comprador',
  'nfc_vendedor',
  'foto_dni_comprador',
  'foto_dni_vendedor',
  'ficha_tecnica',
  'permiso_circulacion',
  'padron_comprador',
  'datos_vehiculo',
  'contrato',
  'factura_venta',
  'telefono_comprador',
  'telefono_vendedor',
] as const;
export type PasoCaptura = (typeof PASOS_CAPTURA)[number];

export const PASO_LABELS: Record<PasoCaptura, string> = {
  parte_comprador: 'Comprador',
  parte_vendedor: 'Vendedor',
  nfc_comprador: 'NFC DNI comprador',
  nfc_vendedor: 'NFC DNI vendedor',
  foto_dni_comprador: 'Foto DNI comprador',
  foto_dni_vendedor: 'Foto DNI vendedor',
  ficha_tecnica: 'Ficha técnica',
  permiso_circulacion: 'Permiso de circulación',
  padron_comprador: 'Padrón del comprador',
  datos_vehiculo: 'Datos del vehículo',
  contrato: 'Contrato',
  factura_venta: 'Factura de venta',
  telefono_comprador: 'Teléfono comprador',
  telefono_vendedor: 'Teléfono vendedor',
};

/** Only the platform's list of pending steps brings these in. */
export const PASOS_CONDICIONALES: PasoCaptura[] = ['padron_comprador', 'factura_venta'];

/** The types under which pages are kept and uploaded, each with the step that takes it. */
export const DOC_A_PASO = {
  dni_comprador: 'foto_dni_comprador',
  dni_vendedor: 'foto_dni_vendedor',
  ficha_tecnica: 'ficha_tecnica',
  permiso_circulacion: 'permiso_circulacion',
  padron_comprador: 'padron_comprador',
  contrato: 'contrato',
  factura_venta: 'factura_venta',
} as const satisfies Record<string, PasoCaptura>;
export type TipoDocumentoTramite = keyof typeof DOC_A_PASO;

/** The platform's lists of pending steps hold other ids too. */
export const esPasoCaptura = (id: string): id is PasoCaptura => PASOS_CAPTURA.some((paso) => paso === id);

export const pasoFotoDe = (rol: Rol) => `foto_dni_${rol}` as const;

export const ordenConFotoParte = (orden: PasoCaptura[], rol: Rol, conFoto: boolean) =>
  PASOS_CAPTURA.filter((paso) => (paso === pasoFotoDe(rol) ? conFoto : orden.includes(paso)));

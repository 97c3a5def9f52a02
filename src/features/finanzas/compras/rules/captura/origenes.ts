/**
 * Lists the sources that a capture can come from, with the texts and icon of each; the type and
 * the check of unknown values both derive from that one list.
 */
export const ORIGENES = ['escaner', 'galeria', 'pdf'] as const;

export type Origen = (typeof ORIGENES)[number];

export const ETIQUETA_ORIGEN = {
  escaner: { titulo: 'Escanear', detalle: 'Cámara con recorte automático', icono: 'camera' },
  galeria: { titulo: 'Galería', detalle: 'Una foto que ya tienes', icono: 'image' },
  pdf: { titulo: 'PDF', detalle: 'Un fichero del teléfono', icono: 'file-text' },
} as const;

export const esOrigen = (valor: unknown): valor is Origen => ORIGENES.includes(valor as Origen);

export interface ResultadoVerificacion {
  match: boolean;
  /** With one decimal. */
  percentage: number;
  /** Deleted by the time that the result is shown. */
  capturedUri: string;
  /** The main reference photo, or the alternative when that one decided. */
  referenceUri: string;
}

export class NoFaceError extends Error {
  override name = 'NoFaceError';
  constructor(message = 'No se ha detectado ninguna cara en la imagen') {
    super(message);
  }
}

export class SinReferenciaError extends Error {
  override name = 'SinReferenciaError';
  constructor() {
    super('No hay foto de referencia cacheada');
  }
}

/** Every other failure is a library's, and speaks English. */
export const textoDeFallo = (error: unknown) =>
  error instanceof NoFaceError || error instanceof SinReferenciaError
    ? error.message
    : 'Error al procesar la imagen';

/** What an accepted check writes into the student's row. */
export const marcaDeVerificacion = ({ match, percentage }: ResultadoVerificacion) => ({
  verificacion_pct: percentage,
  observaciones: match ? null : `Verificacion facial: coincidencia ${Math.round(percentage)}% (umbral 85%)`,
});

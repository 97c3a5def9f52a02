/** The kind that the platform files a document under: the number decides, unless it is a passport. */
export function tipoDocumento(numero: string | null | undefined, tipo?: string | null) {
  if (tipo === 'PASAPORTE' || tipo === 'Pasaporte') return 'Pasaporte';
  return /^[XYZ]/i.test(numero?.trim() ?? '') ? 'NIE' : 'DNI';
}

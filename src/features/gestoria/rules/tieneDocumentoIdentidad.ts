interface Cara {
  documento_tipo?: string | null;
  subtipo?: string | null;
}

/** Whether a contact's stored faces make an identity document: a passport, or a front and a back that are no licence's. */
export function tieneDocumentoIdentidad(caras: Cara[]) {
  const tipoDe = (cara: Cara) => (cara.documento_tipo ?? '').toUpperCase();
  if (caras.some((cara) => tipoDe(cara) === 'PASAPORTE')) return true;
  const lados = caras.filter((cara) => tipoDe(cara) !== 'PERMISO_CONDUCIR').map((cara) => cara.subtipo);
  return lados.includes('anverso') && lados.includes('reverso');
}

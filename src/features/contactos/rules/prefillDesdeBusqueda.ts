export interface DatosBusqueda {
  telefono?: string;
  dni_nie?: string;
  tipo_documento?: 'DNI' | 'NIE';
  nombre_completo?: string;
}

/** What a search text says of the person who was not found. A plate, or any other text with digits, says nothing. */
export function prefillDesdeBusqueda(q: string | null | undefined): DatosBusqueda {
  const texto = q?.trim().toUpperCase() ?? '';
  const compacto = texto.replace(/[\s.-]/g, '');
  const telefono = compacto.replace(/^\+?34/, '');
  if (/^\d{9}$/.test(telefono)) return { telefono };
  if (/^\d{8}[A-Z]$/.test(compacto)) return { dni_nie: compacto, tipo_documento: 'DNI' };
  if (/^[XYZ]\d{7}[A-Z]$/.test(compacto)) return { dni_nie: compacto, tipo_documento: 'NIE' };
  return texto === '' || /\d/.test(texto) ? {} : { nombre_completo: texto };
}

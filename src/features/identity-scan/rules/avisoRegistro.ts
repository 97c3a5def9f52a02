import type { ResultadoIdentidadScan } from '../types';

/** What the user is told once a document has been stored: its number, and who carries it. */
export function avisoRegistro(numero: string, { es_nuevo, vinculaciones }: ResultadoIdentidadScan) {
  const trabajadores = vinculaciones?.trabajador_ids?.length ?? 0;
  const vinculos = [
    trabajadores > 0 && `${trabajadores} trabajador(es)`,
    vinculaciones?.contacto_id && '1 contacto',
    vinculaciones?.alumno_id && '1 alumno',
  ].filter(Boolean);
  return {
    titulo: es_nuevo ? '✅ Identidad registrada' : '✅ Identidad actualizada',
    texto:
      `Documento ${numero} guardado correctamente.` +
      (vinculos.length > 0 ? `\n\nVinculado a: ${vinculos.join(', ')}` : ''),
  };
}

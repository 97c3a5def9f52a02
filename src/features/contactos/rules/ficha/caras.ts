import { enTabla } from '@/shared/format/tabla';

interface Cara {
  documento_tipo: string;
  subtipo: string;
}

const DOCUMENTOS = { PERMISO_CONDUCIR: 'Permiso de conducir', NIE: 'NIE', PASAPORTE: 'Pasaporte' };

export const etiquetaDocumento = (tipo: string) => enTabla(DOCUMENTOS, tipo.toUpperCase()) ?? 'DNI / NIE';

export const etiquetaCara = (subtipo: string) =>
  enTabla({ anverso: 'Anverso', reverso: 'Reverso' }, subtipo) ?? subtipo;

const ordenCara = (subtipo: string) => enTabla({ anverso: 0, reverso: 1 }, subtipo) ?? 2;

/** The faces by document, each document's front first. One after the other, they are the viewer's list. */
export function gruposDocumento<Una extends Cara>(caras: Una[]) {
  const tipos = [...new Set(caras.map(({ documento_tipo }) => documento_tipo))].sort();
  return tipos.map((tipo) => ({
    tipo,
    caras: caras
      .filter(({ documento_tipo }) => documento_tipo === tipo)
      .sort((a, b) => ordenCara(a.subtipo) - ordenCara(b.subtipo)),
  }));
}

/** The small picture that comes with a face, as an address. */
export const miniatura = ({ thumb_base64 }: { thumb_base64: string | null }) =>
  thumb_base64 ? `data:image/jpeg;base64,${thumb_base64}` : null;

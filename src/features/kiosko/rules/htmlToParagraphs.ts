import { enTabla } from '@/shared/format/tabla';

// prettier-ignore
const ENTIDADES = {
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ',
  aacute: 'á', eacute: 'é', iacute: 'í', oacute: 'ó', uacute: 'ú',
  Aacute: 'Á', Eacute: 'É', Iacute: 'Í', Oacute: 'Ó', Uacute: 'Ú',
  ntilde: 'ñ', Ntilde: 'Ñ', uuml: 'ü', Uuml: 'Ü',
  iquest: '¿', iexcl: '¡', ordm: 'º', ordf: 'ª',
  euro: '€', middot: '·', laquo: '«', raquo: '»', hellip: '…',
  ndash: '–', mdash: '—', rsquo: '’', lsquo: '‘',
};

const ULTIMO_CARACTER = 0x10ffff;

/** A reference that names no known character stays as it was written. */
const decodeEntities = (texto: string) =>
  texto.replace(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, (referencia, cuerpo: string) => {
    if (!cuerpo.startsWith('#')) return enTabla(ENTIDADES, cuerpo) ?? referencia;
    // The leading zero makes "0xE9" of "#xE9".
    const codigo = Number(`0${cuerpo.slice(1)}`);
    return codigo <= ULTIMO_CARACTER ? String.fromCodePoint(codigo) : referencia;
  });

/** The paragraphs of an HTML text, as plain texts. References are decoded last, so that "&lt;b&gt;" is no tag. */
export function htmlToParagraphs(html: string): string[] {
  const sinEtiquetas = html
    .replace(/<\s*\/(?:p|div|h[1-6]|li|ul|ol|tr|table|section|article)\s*>/gi, '\n')
    .replace(/<\s*br\s*(?:\/\s*)?>/gi, '\n')
    .replace(/<\s*li\b[^>]*>/gi, '\n• ')
    .replace(/<[^>]*>/g, '');
  return decodeEntities(sinEtiquetas)
    .split(/[\r\n]+/)
    .map((parrafo) => parrafo.replace(/\s+/g, ' ').trim())
    .filter(Boolean);
}

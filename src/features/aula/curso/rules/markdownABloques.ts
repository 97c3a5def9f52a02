export interface Bloque {
  tipo: 'titulo' | 'lista' | 'parrafo';
  texto: string;
}

/** A piece of text without its marks. The order of the steps decides what two marks in one place come to. */
const limpiarInline = (texto: string) =>
  texto
    .replace(/<[^>]+>/g, '')
    .replace(/!\[([^\]]*)\]\([^)]*\)/g, '$1')
    .replace(/\[([^\]]+)\]\([^)]*\)/g, '$1')
    .replace(/(\*\*|__)(.+?)\1/g, '$2')
    .replace(/([*_])(.+?)\1/g, '$2')
    .replace(/`([^`]+)`/g, '$1')
    .replace(/~~(.+?)~~/g, '$1')
    .trim();

const VALLA = /^\s*```/;
const RAYA = /^\s*(-{3,}|\*{3,}|_{3,})\s*$/;
const TITULO = /^\s*#{1,6}\s+(.*)$/;
const ITEM = /^\s*(?:[-*+]|\d+[.)])\s+(.*)$/;
const TABLA = /^\s*\|/;
const SEPARADOR = /^\s*\|\s*:?-{2,}/;

/** The text of an article, written in a small part of Markdown, as blocks to draw one below the other. */
export function markdownABloques(markdown: string | null | undefined): Bloque[] {
  const bloques: Bloque[] = [];
  let parrafo: string[] = [];
  let codigo = false;

  const poner = (tipo: Bloque['tipo'], texto: string) => {
    if (texto) bloques.push({ tipo, texto });
  };
  const cerrarParrafo = () => {
    poner('parrafo', limpiarInline(parrafo.join(' ')));
    parrafo = [];
  };

  for (const linea of (markdown ?? '').split(/\r?\n/).map((una) => una.trimEnd())) {
    const titulo = TITULO.exec(linea)?.[1];
    const item = ITEM.exec(linea)?.[1];
    if (VALLA.test(linea)) {
      cerrarParrafo();
      codigo = !codigo;
    } else if (codigo) {
      poner('parrafo', linea.trim());
    } else if (linea === '' || RAYA.test(linea)) {
      cerrarParrafo();
    } else if (titulo !== undefined) {
      cerrarParrafo();
      poner('titulo', limpiarInline(titulo.replace(/#+\s*$/, '')));
    } else if (item !== undefined) {
      cerrarParrafo();
      poner('lista', limpiarInline(item));
    } else if (!TABLA.test(linea)) {
      parrafo.push(linea.replace(/^\s*>\s?/, ''));
    } else {
      cerrarParrafo();
      const celdas = SEPARADOR.test(linea) ? [] : linea.split('|').map(limpiarInline);
      poner('parrafo', celdas.filter(Boolean).join(' · '));
    }
  }
  cerrarParrafo();
  return bloques;
}

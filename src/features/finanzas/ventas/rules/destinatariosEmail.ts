import { enumerar } from '@/features/finanzas/base';

const MAX_DIRECCION = 254;

export function esEmailValido(texto: string) {
  const direccion = texto.trim();
  return direccion.length <= MAX_DIRECCION && /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(direccion);
}

/** What was typed or pasted, as addresses in lower case, each once. */
const trocearEmails = (texto: string) => [...new Set(texto.toLowerCase().split(/[\s,;]+/))].filter(Boolean);

export function anadirDestinatarios(lista: readonly string[], texto: string) {
  const trozos = trocearEmails(texto);
  const esNuevo = (trozo: string) => !lista.some((direccion) => direccion.toLowerCase() === trozo);
  return {
    lista: [...lista, ...trozos.filter((trozo) => esEmailValido(trozo) && esNuevo(trozo))],
    rechazados: trozos.filter((trozo) => !esEmailValido(trozo)),
  };
}

/**
 * The recipients together with the address that is still in the field; null when that is not one address. "ana,luis@x.es"
 * has the shape of one, but half of it would be dropped.
 */
export function destinatariosAlEnviar(lista: readonly string[], campo: string) {
  const con = anadirDestinatarios(lista, campo);
  return campo.trim() === '' || (esEmailValido(campo) && con.rechazados.length === 0) ? con.lista : null;
}

export const textoSeEnviaraA = (lista: readonly string[]) =>
  lista.length === 0 ? 'No hay destinatarios.' : `Se enviará a ${enumerar(lista)}.`;

export const nombreAdjunto = (numero: string | null | undefined) =>
  numero ? `factura-${numero.replace(/[^A-Za-z0-9-]+/g, '-')}.pdf` : 'factura.pdf';

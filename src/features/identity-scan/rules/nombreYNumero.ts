import { apellidosEnTexto, nombreEnTexto, numeroEnTexto } from './patronesTexto';

/** What is read of a card for somebody who only has to be named. Either text may be empty. */
export interface NombreYNumero {
  nombre: string;
  documento: string;
}

const LINEA_DOCUMENTO = /I[D<]ESP([A-Z0-9]+)/;
const TRAS_NOMBRE = /\b(APELLIDOS?|SEXO|NAC|NACIONALIDAD|FECHA|VALID|ESP)\b.*/i;

const NO_ES_NOMBRE =
  /^(APELLIDOS?|NOMBRE|SEXO|NACIONALIDAD|FECHA|VALIDEZ|DNI|NIE|ESP|ESPAÑA|DOCUMENTO|IDENTIDAD|IDESP)/i;
const FECHA = /\d{2}[/-]\d{2}[/-]\d{4}/;

/** The lines of a machine-readable zone. Recognition takes fillers for a K or for a guillemet. */
const lineasDeZona = (texto: string) =>
  texto
    .split(/\r?\n/)
    .map((linea) => linea.toUpperCase().replace(/\s/g, '').replace(/K/g, '<').replace(/«/g, '<<'))
    .filter((linea) => /[A-Z0-9<]{25,}/.test(linea));

/** A name has no digits: those that recognition saw are the letters that look like them. */
const LETRA_DE: Record<string, string> = { '<': ' ', '0': 'O', '1': 'I', '8': 'B', '5': 'S' };
const limpiarNombre = (parte: string) => parte.replace(/[<0185]/g, (signo) => LETRA_DE[signo]!).trim();

const esLineaDeNombre = (linea: string) =>
  linea.includes('<<') && /[A-Z]/.test(linea) && !/^(ID|I<|\d{6})/.test(linea);

/** Name and number of the zone on the back of the card, by the look of its lines; null when there is none. */
export function parseMrz(texto: string): NombreYNumero | null {
  const lineas = lineasDeZona(texto);
  if (lineas.length < 2) return null;
  let nombre = '';
  let documento = '';
  for (const linea of lineas) {
    const datos = LINEA_DOCUMENTO.exec(linea)?.[1];
    if (datos) {
      // Eight digits right before a letter: in front of them stands the number of the card itself.
      documento = (/[XYZ]\d{7}[A-Z]/.exec(datos) ?? /\d{8}[A-Z]/.exec(datos))?.[0] ?? documento;
    } else if (esLineaDeNombre(linea)) {
      const partes = linea.split(/<{2,}/).filter(Boolean).map(limpiarNombre);
      if (partes.slice(0, 2).every(Boolean)) nombre = partes.slice(0, 2).join(' ');
    }
  }
  return nombre || documento ? { nombre, documento } : null;
}

/** The first lines that are mostly letters and no label. */
function nombrePorLineas(texto: string, documento: string) {
  const nombres: string[] = [];
  for (const linea of texto.split(/\r?\n/).map((una) => una.trim())) {
    if (linea.length <= 2 || /^\d/.test(linea) || NO_ES_NOMBRE.test(linea) || FECHA.test(linea)) continue;
    if (documento && linea.includes(documento)) continue;
    const letras = linea.replace(/[^A-ZÁÉÍÓÚÑ ]/g, '').trim();
    if (letras.length >= 3 && letras.length > 0.7 * linea.length) nombres.push(letras);
  }
  return nombres.slice(0, 2).join(' ');
}

/** Name and number of the front of the card: by its labels, or else by the lines that look like names. */
export function parseFront(reconocido: string): NombreYNumero {
  const texto = reconocido.toUpperCase();
  const documento = numeroEnTexto(texto)?.numero ?? '';
  const apellidos = apellidosEnTexto(texto);
  const nombre = nombreEnTexto(texto, TRAS_NOMBRE);
  if (apellidos && nombre) return { nombre: `${apellidos} ${nombre}`, documento };
  return { nombre: nombrePorLineas(texto, documento), documento };
}

export const parseOcrText = (texto: string): NombreYNumero => parseMrz(texto) ?? parseFront(texto);

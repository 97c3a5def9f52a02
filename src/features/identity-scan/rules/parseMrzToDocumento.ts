import type { DocumentoLeido } from '../types';

const LINEA = 30;

/** A day written YYMMDD; nothing when the card leaves it open. */
function dia(texto: string, siglo: (ano: number) => number) {
  const [, ano, mes, dia] = /^(\d\d)(\d\d)(\d\d)$/.exec(texto) ?? [];
  return ano && `${siglo(Number(ano))}${ano}-${mes}-${dia}`;
}

const sigloNacimiento = (ano: number) => (ano > 30 ? 19 : 20);
/** Cards in use expire in this century; the birth rule would make 2031 into 1931. */
const sigloCaducidad = () => 20;

/** The person's number stands last; the card's own, before it, may look like the beginning of one. */
function numeroDe(linea: string): Pick<DocumentoLeido, 'tipo' | 'numero'> {
  const nie = /.*([XYZ]\d{7}[A-Z])/.exec(linea)?.[1];
  if (nie) return { tipo: 'NIE', numero: nie };
  return { tipo: 'DNI', numero: /\d{8}[A-Z]/.exec(linea)?.[0] ?? '' };
}

function datosDe(linea: string): Partial<DocumentoLeido> {
  if (linea.length < 13) return {};
  const sexo = linea[7];
  return {
    fechaNacimiento: dia(linea.slice(0, 6), sigloNacimiento),
    sexo: sexo === 'M' || sexo === 'F' ? sexo : undefined,
    fechaCaducidad: dia(linea.slice(8, 14), sigloCaducidad),
    nacionalidad: linea.slice(15, 18).replaceAll('<', '') || undefined,
  };
}

function nombresDe(linea: string): Pick<DocumentoLeido, 'nombre' | 'apellido1' | 'apellido2'> {
  const [apellidos, nombre] = linea
    .split(/<{2,}/)
    .filter(Boolean)
    .map((parte) => parte.replaceAll('<', ' ').trim());
  if (apellidos === undefined || nombre === undefined) return { nombre: '', apellido1: '' };
  const [apellido1 = '', ...resto] = apellidos.split(' ');
  return { nombre, apellido1, apellido2: resto.join(' ') || undefined };
}

/**
 * The record of an identity card's machine readable zone: three lines of 30 characters. Check digits are not tested;
 * the chip vouches for its data.
 */
export function parseMrzToDocumento(mrz: string): DocumentoLeido {
  const [primera, segunda, tercera] = [0, 1, 2].map((n) =>
    mrz.slice(n * LINEA, (n + 1) * LINEA).replace(/\s/g, ''),
  );
  if (!tercera) return { tipo: 'DNI', numero: '', nombre: '', apellido1: '' };
  return { ...numeroDe(primera!), ...datosDe(segunda!), ...nombresDe(tercera) };
}

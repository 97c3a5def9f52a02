import { normalizaBusqueda } from '@/shared/format/texto';

interface Buscable {
  nombre_completo: string | null;
  /** Students who have passed or left come without one, and are found by name only. */
  telefono?: string | null;
}

const sinSeparadores = (text: string) => text.replace(/[\s.-]/g, '');

/** Those whose name holds the text, accents aside, or whose phone does, from three characters on. */
export function buscarAlumnos<Alumno extends Buscable>(alumnos: Alumno[], texto: string): Alumno[] {
  const nombre = normalizaBusqueda(texto.trim());
  const numero = sinSeparadores(nombre);
  return alumnos.filter(
    ({ nombre_completo, telefono }) =>
      normalizaBusqueda(nombre_completo).includes(nombre) ||
      (numero.length >= 3 && sinSeparadores(telefono ?? '').includes(numero)),
  );
}

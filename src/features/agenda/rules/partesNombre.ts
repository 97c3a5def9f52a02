import { capitalizeFirst } from '@/shared/format/texto';

const PARTICULAS = new Set(['DE', 'DEL', 'LA', 'LAS', 'LOS', 'SAN', 'SANTA', 'DA', 'DI', 'VAN', 'VON', 'Y']);

/** The given names and the first surname of a Spanish full name: "Ana" and "DE LA FUENTE" of "Ana de la Fuente Ruiz". */
export function partesNombre(completo: string) {
  const palabras = completo.split(/\s+/).filter(Boolean);
  const esParticula = (i: number) => PARTICULAS.has(palabras[i]?.toUpperCase() ?? '');

  let inicio = Math.max(1, palabras.length - 2);
  while (inicio > 1 && esParticula(inicio - 1)) inicio -= 1;
  let fin = inicio;
  while (esParticula(fin)) fin += 1;

  return {
    nombre: palabras
      .slice(0, inicio)
      .map((palabra) => capitalizeFirst(palabra.toLowerCase()))
      .join(' '),
    apellido: palabras
      .slice(inicio, fin + 1)
      .join(' ')
      .toUpperCase(),
  };
}

import type { MarcaFichaje } from '../types';

export interface EstadoAlumnoDia {
  estado: 'sin_fichar' | 'dentro' | 'completo';
  texto: string;
}

/** "E 09:02 · S 13:58" */
const resumenFichajes = (fichajes: MarcaFichaje[]) =>
  fichajes.map(({ tipo, horaLocal }) => `${tipo === 'entrada' ? 'E' : 'S'} ${horaLocal}`).join(' · ');

/** By the first entry and the first exit of the day. */
export function estadoFichajeAlumno(fichajes: readonly MarcaFichaje[]): EstadoAlumnoDia {
  const entrada = fichajes.find(({ tipo }) => tipo === 'entrada');
  const salida = fichajes.find(({ tipo }) => tipo === 'salida');
  if (salida) return { estado: 'completo', texto: resumenFichajes(entrada ? [entrada, salida] : [salida]) };
  if (entrada) return { estado: 'dentro', texto: `Dentro desde ${entrada.horaLocal}` };
  return { estado: 'sin_fichar', texto: 'Sin fichar' };
}

// One collator: on a phone `localeCompare` builds a new one for every pair.
const ALFABETO = new Intl.Collator('es');

export const ordenarPorNombre = <Fila extends { nombre: string }>(filas: readonly Fila[]) =>
  [...filas].sort((a, b) => ALFABETO.compare(a.nombre, b.nombre));

/*
 * Turns captured data into short Spanish texts: a party's name, a vehicle line and the question
 * about duplicates. Missing data is replaced or left out.
 */
import { formatearImporte } from '@/shared/format/dinero';
import { numero } from '@/shared/format/numero';
import { contar, juntar, unir } from '@/shared/format/texto';

import type { ContactoDuplicado, DatosVehiculo, ParteTramite } from '../types';

/**
 * Limits the listed lines, not the count in the question.
 */
const MAX_DUPLICADOS = 5;

/**
 * An empty text falls through like a missing one: a blank name with dni '1R' gives '1R'.
 */
export const nombreODni = ({ nombre, apellidos, dni }: ParteTramite) =>
  juntar(' ', nombre, apellidos) || dni || '—';

/**
 * Comparing with undefined keeps a real 0, which a truth test would drop.
 */
export const lineaDatosVehiculo = ({ marca, matricula, kilometros, precio }: DatosVehiculo) =>
  unir(
    marca,
    matricula,
    kilometros !== undefined && `${numero(kilometros)} km`,
    precio !== undefined && formatearImporte(precio),
  );

/** What follows the party's name in the question about duplicates. */
export const textoDuplicados = (duplicados: ContactoDuplicado[]) =>
  [
    `se parece a ${contar(duplicados.length, 'contacto que ya existe', 'contactos que ya existen')} (por el teléfono). ¿Continuar igualmente? No se creará un duplicado silencioso: la gestoría lo revisará.`,
    ...duplicados
      .slice(0, MAX_DUPLICADOS)
      .map(
        ({ nombre_completo, dni_nie }) =>
          `• ${nombre_completo || 'Sin nombre'}${dni_nie ? ` (${dni_nie})` : ''}`,
      ),
  ].join('\n');

import { juntar } from '@/shared/format/texto';

import type { BorradorTramite, DatoNoGuardado, DatosTramite, ParteTramite } from '../types';
import { partePayload } from './cuerpos';
import { PASO_LABELS, ROLES } from './pasos';

const CAMPOS = [
  ['matricula', 'Matrícula'],
  ['marca', 'Marca y modelo'],
  ['bastidor', 'Nº de bastidor (VIN)'],
  ['kilometros', 'Kilómetros'],
  ['precio', 'Importe de la compraventa (€)'],
  ['notas', 'Notas'],
] as const;

/** Stands for a value that was sent and emptied afterwards. */
const BORRADO = '—';

/** As it would be typed into the web's form. */
function escrito(valor: string | number = '') {
  if (typeof valor === 'string') return valor.trim();
  return Number.isInteger(valor) ? String(valor) : valor.toFixed(2).replace('.', ',');
}

export const mismaParte = (una: ParteTramite, otra: ParteTramite = {}) =>
  JSON.stringify(partePayload(una)) === JSON.stringify(partePayload(otra));

export const mismasPartes = (unas: DatosTramite, otras: DatosTramite) =>
  ROLES.every((rol) => mismaParte(unas[rol], otras[rol]));

/** A party as the platform holds it after an update, whose body has no way to say that a phone was emptied. */
export function parteActualizada(antes: ParteTramite | undefined, parte: ParteTramite): ParteTramite {
  const mismaPersona = antes?.personaId === parte.personaId && antes?.dni === parte.dni;
  return mismaPersona ? { ...parte, telefono: parte.telefono || antes?.telefono } : parte;
}

function parteEscrita(parte: ParteTramite, enviada?: ParteTramite) {
  const telefono = parte.telefono || (parteActualizada(enviada, parte).telefono && BORRADO);
  return juntar(' · ', juntar(' ', parte.nombre, parte.apellidos), parte.dni, telefono);
}

/** What the draft holds and no request has carried. */
export function noGuardado(borrador: BorradorTramite): DatoNoGuardado[] {
  const { enviado } = borrador.guardado;
  const campos = CAMPOS.filter(([campo]) => escrito(borrador[campo]) !== escrito(enviado?.[campo]));
  const partes = ROLES.filter((rol) => !mismaParte(borrador[rol], enviado?.[rol]));
  return [
    ...campos.map(([campo, etiqueta]) => ({ etiqueta, valor: escrito(borrador[campo]) || BORRADO })),
    ...partes.map((rol) => ({
      etiqueta: PASO_LABELS[`parte_${rol}`],
      valor: parteEscrita(borrador[rol], enviado?.[rol]) || BORRADO,
    })),
  ];
}

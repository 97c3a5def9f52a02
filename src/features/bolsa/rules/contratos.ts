/*
 * Answers, from the state of a contract, what can be done with it and how it is worded. States are
 * plain strings, so one that is not listed is no error: it is not live, gets the grey chip and has
 * no red box. The predicates build on `ESTADOS_CONTRATO_VIVOS`, the chip on its own table, so a
 * new state has to be entered in each place that should know it.
 */
import { enTabla } from '@/shared/format/tabla';
import { contar, unir } from '@/shared/format/texto';

import type { ContratoBolsa } from '../services/contratos';
import { textoSombreroYPrecio } from './textos';

/**
 * Fulfilled contracts count as live too: they can still be cancelled and take more classes.
 */
const ESTADOS_CONTRATO_VIVOS = ['pendiente_firma', 'en_plazo', 'cumplido', 'cumplido_tarde'];

const ESTADO_CONTRATO_CHIP = {
  pendiente_firma: { bg: '#fef3c7', fg: '#92400e' },
  en_plazo: { bg: '#dbeafe', fg: '#1d4ed8' },
  cumplido: { bg: '#16a34a', fg: '#ffffff' },
  cumplido_tarde: { bg: '#f59e0b', fg: '#ffffff' },
  incumplido: { bg: '#dc2626', fg: '#ffffff' },
  incidencia: { bg: '#fee2e2', fg: '#991b1b' },
  cancelado: { bg: '#f1f5f9', fg: '#475569' },
  finalizado: { bg: '#f1f5f9', fg: '#475569' },
};
const CHIP_DESCONOCIDO = { bg: '#e5e7eb', fg: '#374151' };

const TEXTO_INCUMPLIDO_DEFAULT =
  'Sin clase firmada antes del límite. El alumno volvió a la lista con su puesto y tu techo ha bajado.';
const TEXTO_INCIDENCIA_DEFAULT = 'Cancelado sin causa justificada: cuenta como incumplido y baja tu techo.';

/**
 * Both limits are inclusive and apply to the trimmed text.
 */
const MOTIVO_MIN = 3;
export const MOTIVO_MAX = 300;

/** A live contract can be cancelled. */
export const esContratoVivo = (estado: string) => ESTADOS_CONTRATO_VIVOS.includes(estado);

/**
 * Live but unsigned is the one case in which a contract can be cancelled and yet takes no class.
 */
export const admiteRegistrarClase = (estado: string) =>
  esContratoVivo(estado) && estado !== 'pendiente_firma';

/** Its first class is still to come. */
export const correElPlazo = (estado: string) => estado === 'en_plazo' || estado === 'pendiente_firma';

/**
 * Replaces each underscore, so 'en_revision_dgt' reads "en revision dgt".
 */
export const estadoEnPalabras = (estado: string) => estado.replaceAll('_', ' ');

/**
 * The label comes from the state itself and not from the table, so an unlisted state still has
 * one.
 */
export const chipEstadoContrato = (estado: string) => ({
  ...(enTabla(ESTADO_CONTRATO_CHIP, estado) ?? CHIP_DESCONOCIDO),
  label: estadoEnPalabras(estado).toUpperCase(),
});

export const textoCondiciones = (contrato: ContratoBolsa) =>
  unir(
    textoSombreroYPrecio(contrato, contrato.autoescuela),
    contrato.sombrero === 'independiente' && contrato.autoescuela,
  );

/** What went wrong with a contract, when something did. */
export function textoCajaRoja({ estado, detalle, cancelado_motivo }: ContratoBolsa) {
  // Only these two states have a general text; for others the lookup finds nothing, and the
  // function returns null.
  const general = enTabla(
    { incumplido: TEXTO_INCUMPLIDO_DEFAULT, incidencia: TEXTO_INCIDENCIA_DEFAULT },
    estado,
  );
  // `??` moves on to the motive only when `detalle` is null or undefined, while `||` also replaces
  // a text that is blank once trimmed. So ' No vino ' gives "No vino", and '' with the motive 'Me
  // mudo' gives the general text.
  return general ? (detalle ?? cancelado_motivo)?.trim() || general : null;
}

/**
 * Compared with null and not by truthiness, so a minimum of 0 is still written.
 */
export const textoProgreso = ({ clases_firmadas, minimo_clases }: ContratoBolsa) =>
  unir(
    contar(clases_firmadas, 'clase firmada', 'clases firmadas'),
    minimo_clases !== null && `mínimo del contrato ${minimo_clases}`,
  );

/** Counts nothing while no list has arrived. */
export const textoCabeceraContratos = (contratos: ContratoBolsa[] | undefined) =>
  unir(
    contratos ? contar(contratos.filter(({ estado }) => esContratoVivo(estado)).length, 'vivo') : null,
    'cada clase firmada devenga la comisión',
  );

export function motivoValido(motivo: string) {
  // Trimmed first, so that blanks cannot make up the minimum length.
  const { length } = motivo.trim();
  return length >= MOTIVO_MIN && length <= MOTIVO_MAX;
}

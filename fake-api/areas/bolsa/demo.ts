/*
 * Builds the starting state of the board, with new offers, candidates and contracts on each call.
 * Dates are offsets from the moment passed in, so the first candidate always has three and a half
 * hours left and contract 42 has two days, whenever the program starts. The rows refer to each
 * other by id: candidates and contracts name an offer through ofertaId, and an offer names its
 * school and permit. An ofertaId must exist in ofertas, because ofertaDe asserts that it finds one
 * and its callers read the result at once.
 */
import { diaDe, masDias, masMinutos } from '../../madrid';
import { ANDRES } from '../agenda/personas';
import type { Bolsa, DemoCandidato, DemoContrato, DemoOferta } from './modelo';

/**
 * The id is what permiso_id in an offer points to, and it must be among the permisos of the school
 * that lends the offer; otherwise anonimo finds no permit and sends none. The same object sits in
 * the lists of all three schools, so a change made through one would show in the others.
 */
const B = { id: 1, nombre: 'B', codigo: 'B' };
/**
 * Has no nombre, which the type allows; codigo is the field that is always filled and the one that
 * candidates are shown with.
 */
const A2 = { id: 2, nombre: null, codigo: 'A2' };

// prettier-ignore
const ofertas = (): DemoOferta[] => [
  { id: 11, estado: 'activa', sombrero: 'independiente', prestadora_franquicia_id: 31, permiso_id: 1, zonas: ['pamplona', 'comarca-pamplona', 'sarriguren'], precio_clase: 32.5, plazas_libres: 2, plazas_total: 5, plazo_dias: 7 },
  { id: 12, estado: 'activa', sombrero: 'adscrito', prestadora_franquicia_id: 32, permiso_id: 1, zonas: ['pamplona', 'noain'], precio_clase: 29, plazas_libres: 1, plazas_total: 3, plazo_dias: 30 },
  { id: 13, estado: 'pausada', sombrero: 'independiente', prestadora_franquicia_id: 31, permiso_id: 2, zonas: ['tajonar'], precio_clase: 38, plazas_libres: 2, plazas_total: 2, plazo_dias: 10 },
];

// prettier-ignore
const candidatos = (ahora: Date, hoy: string): DemoCandidato[] => [
  {
    id: 21, ofertaId: 11, vence: masMinutos(ahora, 3 * 60 + 30), pendiente: true, nombre: 'Maite Etxeberria Goñi', telefono: '648 21 07 35',
    perfil: { urgente: true, zona: 'pamplona', franjas: ['manana', 'tarde'], empezar: 'cuanto_antes', antiguedad_cola: masDias(hoy, -170), origen_autoescuela: 'Autoescuela Faro' },
  },
  {
    id: 22, ofertaId: 12, vence: masMinutos(ahora, 10 * 60 + 30), pendiente: true, nombre: 'Javier Sola Ibáñez', telefono: '+34 619 440 582',
    perfil: { origen: 'externo', zona: 'noain', franjas: ['tarde', 'finde'], empezar: 'este_mes', antiguedad_cola: masDias(hoy, -65) },
  },
  {
    id: 23, ofertaId: 11, vence: masMinutos(ahora, 41 * 60 + 30), pendiente: true, nombre: 'Nerea Lasa Urra', telefono: null,
    perfil: { zona: 'sarriguren', franjas: ['manana'], empezar: 'cuando_toque', antiguedad_cola: masDias(hoy, -30), origen_autoescuela: 'Autoescuela Arga' },
  },
];

// prettier-ignore
const contratos = (hoy: string): DemoContrato[] => [
  { id: 41, ofertaId: 11, alumnoId: 501, nombre: 'Lucía Marín Soto', telefono: '612 345 678', estado: 'cumplido', limite: masDias(hoy, -24), firmadas: 7 },
  { id: 42, ofertaId: 11, nombre: 'Iker Zabalza Mena', telefono: '657 903 114', estado: 'en_plazo', limite: masDias(hoy, 2), firmadas: 0 },
  { id: 43, ofertaId: 12, nombre: 'Amaia Irigoyen Sanz', telefono: '626 518 740', estado: 'pendiente_firma', limite: masDias(hoy, 29), firmadas: 0 },
  { id: 44, ofertaId: 12, alumnoId: 506, nombre: 'Marcos Ruiz de la Fuente', telefono: null, estado: 'cumplido_tarde', limite: masDias(hoy, -55), firmadas: 9 },
  { id: 45, ofertaId: 11, nombre: 'Leire Ansó Vidal', telefono: '679 332 058', estado: 'finalizado', limite: masDias(hoy, -96), firmadas: 22 },
  { id: 46, ofertaId: 11, nombre: 'Unai Pérez Olano', telefono: '635 127 469', estado: 'incumplido', limite: masDias(hoy, -188), firmadas: 0 },
];

/** Andrés has a small school of his own, and two others have him on their staff. */
export const demo = (ahora: Date): Bolsa => ({
  identidadId: ANDRES,
  techo: 'gold',
  techoReducidoHasta: null,
  seguidos: 3,
  pin: '2468',
  propia: { id: 31, nombre: 'Autoescuela Vega', permisos: [B, A2], numeracion_ok: true },
  adscritas: [
    { id: 32, nombre: 'Autoescuela Faro', permisos: [B, A2], precio_clase: 29, plazo_adscrito_dias: 30 },
    { id: 33, nombre: 'Autoescuela Arga', permisos: [B], precio_clase: null, plazo_adscrito_dias: 15 },
  ],
  ofertas: ofertas(),
  candidatos: candidatos(ahora, diaDe(ahora)),
  contratos: contratos(diaDe(ahora)),
});

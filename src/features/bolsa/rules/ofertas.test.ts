/*
 * Pins the offer rules to literal Spanish texts and payloads, from the rank of a term to the words
 * shown on a card. Cases build their status with `estado`, overriding just the fields they are
 * about. Draft cases pass `BORRADOR_INICIAL` through `conEstado` and then `conCambios`, and the
 * result goes to `faltaEnOferta` for the missing piece or to `datosNuevaOferta` for the payload.
 */
import type { EstadoBolsa } from '../services/estado';
import type { OfertaBolsa } from '../services/ofertas';
import { permisosIndependiente } from './catalogo';
import {
  type Borrador,
  BORRADOR_INICIAL,
  conCambios,
  conEstado,
  datosNuevaOferta,
  faltaEnOferta,
  limpiarPrecio,
} from './nuevaOferta';
import { fraseTecho, nombresOferta, textoPlazas } from './ofertas';
import { etiquetaRango, rangoPorPlazo, superaTecho } from './rangos';

/**
 * B has a name and no code, A2 a code and no name, so a licence's label is tested from either
 * source.
 */
const B = { id: 1, nombre: 'B', codigo: null };
const A2 = { id: 2, nombre: null, codigo: 'A2' };
const VEGA = { id: 31, nombre: 'Vega', permisos: [B, A2], numeracion_ok: true };
/**
 * The id is a text where VEGA's is a number, because schools may carry either. The null term
 * leaves an attached offer at 30 days.
 */
const FARO = { id: 'f', nombre: 'Faro', permisos: [B], precio_clase: null, plazo_adscrito_dias: null };

/**
 * The spread comes last so that a case wins over the defaults. It replaces whole fields, so a
 * nested change must copy the rest itself, as `{ ...VEGA, numeracion_ok: false }` does.
 */
const estado = (datos: Partial<EstadoBolsa> = {}): EstadoBolsa => ({
  adherido: true,
  candidatos_pendientes: 0,
  techo_rango: 'gold',
  techo_reducido_hasta: null,
  cumplidos_seguidos: null,
  comision_red_pct: 5,
  zonas: [],
  permisos_acreditados: [],
  franquicia_propia: VEGA,
  franquicias_adscritas: [FARO],
  ...datos,
});

// The terms sit on both sides of each limit: 1 and 2, 10 and 11, then 30, where the text turns
// into a month. For 11 days the rank is vip, index 2, which is below none of the three ceilings,
// so all of them allow it.
test.each([
  [1, 'VIP Platinum · 1 día', ['platinum']],
  [2, 'VIP Gold · 2 días', ['platinum', 'gold']],
  [10, 'VIP Gold · 10 días', ['platinum', 'gold']],
  [11, 'VIP · 11 días', ['platinum', 'gold', 'vip']],
  [29, 'VIP · 29 días', ['platinum', 'gold', 'vip']],
  [30, 'VIP · 1 mes', ['platinum', 'gold', 'vip']],
])('a term of %i days is %s, allowed under %j', (dias, etiqueta, techos) => {
  const rango = rangoPorPlazo(dias);
  expect(etiquetaRango(rango, dias)).toBe(etiqueta);
  expect(['platinum', 'gold', 'vip'].filter((techo) => !superaTecho(rango, techo))).toEqual(techos);
  // An unknown ceiling has index -1 and no rank lies below that, so it blocks nothing.
  expect(superaTecho(rango, 'diamante')).toBe(false);
});

// Without a term, gold takes its longest, 10 days. `constructor` is a name that plain objects
// inherit, so the lookup must not mistake it for an entry of the table.
test.each([
  ['gold', 'VIP Gold · 10 días'],
  ['diamante', 'VIP'],
  ['constructor', 'VIP'],
])('the rank %s without a term is %s', (rango, etiqueta) => expect(etiquetaRango(rango)).toBe(etiqueta));

describe('a new offer', () => {
  // The zone and the price of 30 make the draft complete, so what a case changes is what decides
  // the result.
  const datos = (cambios: Partial<Borrador>, uno = estado()) =>
    datosNuevaOferta(
      conCambios(conEstado(BORRADOR_INICIAL, uno), uno, { zonas: ['tudela'], precio: '30', ...cambios }),
      uno,
    );

  // An undefined last column covers a refused draft too, since `?.` turns a null payload into
  // undefined. Amounts are rounded to cents: 9,999 becomes 10, while 0,001 becomes 0 and counts as
  // no price. Seven typed digits are cut to six, and a minus sign is dropped.
  test.each([
    ['32,5 €', '32,5', 32.5],
    ['32.50', '32.50', 32.5],
    ['9,999', '9,999', 10],
    ['1234567', '123456', 123456],
    ['-5', '5', 5],
    ['1,2,3', '1,2,3', undefined],
    [',', ',', undefined],
    ['0', '0', undefined],
    ['0,001', '0,001', undefined],
    ['abc', '', undefined],
  ])('the price typed as %j is shown as %j and sent as %j', (tecleado, visto, enviado) => {
    expect(limpiarPrecio(tecleado)).toBe(visto);
    expect(datos({ precio: visto })?.precio_clase).toBe(enviado);
  });

  const sinNumeracion = { franquicia_propia: { ...VEGA, numeracion_ok: false } };
  // The starting term ranks as Gold, which is why lowering the ceiling to vip is enough to block
  // it. An attached offer needs neither a price nor the instructor's own numbering, but its term
  // and licences come from the school, so a school with a term of 1 day asks for Platinum.
  test.each<[string, Partial<Borrador>, Partial<EstadoBolsa>, string | null]>([
    ['no zone', { zonas: [] }, {}, 'Falta la zona de recogida'],
    ['no price', { precio: '0' }, {}, 'Falta el precio por clase'],
    ['a term above the ceiling', {}, { techo_rango: 'vip' }, 'Tu techo no permite todavía ofertas Gold'],
    ['a term at the ceiling', { dias: 11 }, { techo_rango: 'vip' }, null],
    ['no numbering', {}, sinNumeracion, 'Falta la numeración DGT de tu autoescuela'],
    ['no numbering and no price, attached', { sombrero: 'adscrito', precio: '' }, sinNumeracion, null],
    [
      "a school's term above the ceiling",
      { sombrero: 'adscrito' },
      { franquicias_adscritas: [{ ...FARO, plazo_adscrito_dias: 1 }] },
      'Tu techo no permite todavía ofertas Platinum',
    ],
    [
      'a school without licences',
      { sombrero: 'adscrito' },
      { franquicias_adscritas: [{ ...FARO, permisos: [] }] },
      'Falta un permiso publicable',
    ],
  ])('with %s', (_caso, cambios, otro, falta) => {
    const uno = estado(otro);
    const borrador = conCambios(conEstado(BORRADOR_INICIAL, uno), uno, {
      zonas: ['tudela'],
      precio: '30',
      ...cambios,
    });
    expect(faltaEnOferta(borrador, uno)).toBe(falta);
    // A payload exists exactly when nothing is missing; the two functions must not drift apart.
    expect(datosNuevaOferta(borrador, uno) === null).toBe(falta !== null);
  });

  test('keeps its hat and its school when a status comes that has the same schools in another order', () => {
    const OTRA = { ...FARO, id: 'otra' };
    const antes = estado({ franquicias_adscritas: [FARO, OTRA] });
    // Attached without naming a school, so the draft holds the one chosen from the earlier status.
    const borrador = conCambios(conEstado(BORRADOR_INICIAL, antes), antes, { sombrero: 'adscrito' });
    const despues = estado({ franquicias_adscritas: [OTRA, FARO], candidatos_pendientes: 1 });
    // The third argument is the status the draft was built on. A mere change of order or of the
    // pending count must not reset what the instructor chose.
    expect(conEstado(borrador, despues, antes)).toEqual(borrador);
    // With no school left to be attached to, the draft falls back to independent.
    expect(conEstado(borrador, estado({ franquicias_adscritas: [] }), antes).sombrero).toBe('independiente');
  });

  test('is attached for whoever has no school, with the first licence on offer and a month', () => {
    // FARO offers only B, so the requested A2 gives way to it. `toStrictEqual` also proves that
    // the payload has no `precio_clase` key, not even an undefined one.
    expect(datos({ permisoId: A2.id }, estado({ franquicia_propia: null }))).toStrictEqual({
      sombrero: 'adscrito',
      prestadora_franquicia_id: 'f',
      permiso_id: B.id,
      zonas: ['tudela'],
      plazo_dias: 30,
      plazas_total: 3,
      activar: true,
    });
  });

  // Shares its id with B, so the two must merge into one licence.
  const otroB = { ...B, nombre: 'Coche' };
  // Accredited licences win over those of the own school, which in turn win over those of the
  // attached schools. In the last case ids 1, 2 and 1 come in, and id 1 comes out once, under its
  // later name.
  test.each([
    [{ permisos_acreditados: [A2] }, [A2]],
    [{}, [B, A2]],
    [
      {
        franquicia_propia: { ...VEGA, permisos: [] },
        franquicias_adscritas: [FARO, { ...FARO, permisos: [A2, otroB] }],
      },
      [otroB, A2],
    ],
  ])('may use the licences of %j', (otro, permisos) =>
    expect(permisosIndependiente(estado(otro))).toEqual(permisos),
  );
});

// A reduced ceiling is announced even at platinum. A streak of 12 is shown as 10 of 10, and an end
// date that cannot be read is printed as it came.
test.each([
  [{}, 'Platinum a partir de 10 plazos cumplidos seguidos.'],
  [{ cumplidos_seguidos: 0 }, 'Plazos cumplidos 0 de 10. Platinum a partir de 10 seguidos.'],
  [{ cumplidos_seguidos: 12 }, 'Plazos cumplidos 10 de 10. Platinum a partir de 10 seguidos.'],
  [{ techo_rango: 'platinum', cumplidos_seguidos: 12 }, 'Puedes publicar cualquier rango.'],
  [
    { techo_rango: 'platinum', techo_reducido_hasta: '2026-09-05' },
    'Techo reducido hasta el 05 sept por un plazo incumplido.',
  ],
  [{ techo_reducido_hasta: 'verano' }, 'Techo reducido hasta el verano por un plazo incumplido.'],
])('the banner of %j says %s', (otro, frase) => expect(fraseTecho(estado(otro))).toBe(frase));

// The total is left out when all places are free, and an unknown count gives no text at all.
test.each([
  [0, 3, 'Sin plazas libres'],
  [1, 1, '1 plaza libre'],
  [3, 3, '3 plazas libres'],
  [2, 5, '2 de 5 plazas libres'],
  [null, 5, ''],
])('%j places of %j: %j', (libres, total, texto) => expect(textoPlazas(libres, total)).toBe(texto));

// The text ids '31' and '2' must find the numeric 31 and 2. With a status, its zones replace the
// built-in ones, so noain stays a slug there; without one, the built-in list knows Noáin but not
// leitza.
test('an offer takes its names from the status, whether ids are numbers or texts', () => {
  const oferta = {
    prestadora_franquicia_id: '31',
    permiso_id: '2',
    zonas: ['noain', 'leitza'],
  } as OfertaBolsa;
  expect(nombresOferta(oferta, estado({ zonas: [{ slug: 'leitza', label: 'Leitza' }] }))).toEqual({
    autoescuela: 'Vega',
    permiso: 'A2',
    zonas: ['noain', 'Leitza'],
  });
  expect(nombresOferta(oferta, undefined)).toEqual({
    autoescuela: 'Autoescuela',
    permiso: '2',
    zonas: ['Noáin', 'leitza'],
  });
});

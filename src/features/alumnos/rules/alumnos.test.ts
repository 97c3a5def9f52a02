/*
 * Pins down the rules for searching students, summing up a card and counting months of inactivity,
 * mostly as tables of input and expected result. The edges of each rule stand beside its plain
 * cases.
 */
import { buscarAlumnos } from './busqueda';
import { mesesInactivo } from './inactividad';
import { calcularResumenBloque, nivelDePorcentaje, resumenFicha } from './resumenFicha';

const ALUMNOS = [
  { nombre_completo: 'José Muñoz', telefono: '600-123-456' },
  { nombre_completo: 'Ana Peña', telefono: null },
  { nombre_completo: null, telefono: '+34 655.201.947' },
];

// Blank text finds everyone, while separators alone find nobody. Case and accents are ignored.
// Phone numbers are compared by their digits: 5-52 is found within 34655201947, but two digits are
// too few.
test.each([
  ['  ', [0, 1, 2]],
  [' JOSE ', [0]],
  ['péna', [1]],
  ['600 12', [0]],
  ['5-52', [2]],
  ['60', []],
  ['6 0', []],
  ['- . -', []],
])('searching for %j finds %j', (texto, encontrados) => {
  // indexOf compares by identity, so the search has to return the same objects, not copies.
  expect(buscarAlumnos(ALUMNOS, texto).map((uno) => ALUMNOS.indexOf(uno))).toEqual(encontrados);
});

/** A card with a block for each list of levels; null is a skill without an entry. */
function ficha(...bloques: (number | null)[][]) {
  const valores: Parameters<typeof resumenFicha>[0]['valores'] = {};
  const catalogo = bloques.map((niveles, numero) => {
    const items = niveles.map((valor, i) => {
      // The block's number keeps slugs apart between blocks, as in 0-0 and 1-0.
      const slug = `${numero}-${i}`;
      if (valor !== null) valores[slug] = { valor, comentario_privado: null };
      return { slug, displayName: '' };
    });
    return { numero, displayName: '', iconKey: '', subapartados: [{ slug: '', displayName: '', items }] };
  });
  return { catalogo, valores };
}

// A skill without an entry still counts in the percentage. 4.6 counts as mastered.
test.each([
  [[], 'gris', 0, 0, 0, 0],
  [[0, null], 'gris', 0, 0, 0, 0],
  [[1, null], 'rojo', 0, 1, 8, 0],
  [[3, 3], 'rojo', 0, 2, 50, 3],
  [[4, 0], 'ambar', 1, 0, 38, 2],
  [[4.6, 5], 'verde', 2, 0, 88, 4],
  [[6], 'verde', 1, 0, 0, 0],
])('a block at the levels %j is %s', (niveles, semaforo, dominados, enProgreso, porcentaje, chevrons) => {
  const { catalogo, valores } = ficha(niveles);
  expect(calcularResumenBloque(catalogo[0]!, valores)).toMatchObject({
    semaforo,
    dominados,
    enProgreso,
    porcentaje,
  });
  expect(nivelDePorcentaje(porcentaje)).toBe(chevrons);
});

// Skills are pooled over the blocks: one 5 among four skills gives 25, where averaging the two
// blocks would give 50. An empty card gives 0.
test.each([
  [[[5, 4, 2, 0]], 51, 50],
  [[[5], [0, 0, 0]], 25, 25],
  [[[3, 3]], 50, 0],
  [[], 0, 0],
])('a card with the blocks %j has %d of "dominio" and %d of "dominado"', (bloques, dominio, dominado) => {
  expect(resumenFicha(ficha(...bloques))).toMatchObject({ dominio, dominado });
});

// 9 January is 60 days before and gives null; 8 January is 61 days before and gives 2.
test.each([
  ['2026-01-09', null],
  ['2026-01-08', 2],
  ['2025-03-11', 11],
  ['hace tiempo', null],
  [null, null],
])('a last class on %s makes for %s months of inactivity on 10 March', (ultima, meses) => {
  expect(mesesInactivo(ultima, Date.parse('2026-03-10T10:00:00+01:00'))).toBe(meses);
});

/*
 * Checks where practice entries lead, what their cards announce, and how entries and topics are
 * grouped.
 */
import { destinoPracticar, porCurso, tarjetaPracticar } from './practicar';
import { porBloque } from './temas';

const entrada = (clave: string, mas = {}) => ({ curso_id: 7, clave, titulo: null, cifra: null, ...mas });
/**
 * Route parameters are text, so category and count are expected as strings.
 */
const player = (modo: string, n: string) => ({
  pathname: '/(app)/(alumno)/test/player',
  params: { categoria: '2', modo, n },
});

// Only "liga" leads somewhere without a category; zero counts as none, and an unknown key leads
// nowhere even with a valid one.
test.each([
  ['simulacro', 2, player('examen_dgt', '30')],
  ['falladas', 2, player('falladas', '20')],
  ['repaso', 2, { pathname: '/(app)/(alumno)/flashcards/[deckId]', params: { deckId: '2' } }],
  ['simulacro', null, null],
  ['simulacro', 0, null],
  ['liga', null, '/(app)/(alumno)/(tabs)/perfil'],
  ['retos', 2, null],
])('"%s" with category %s', (clave, categoria, destino) => {
  expect(destinoPracticar(entrada(clave), categoria)).toEqual(destino);
});

// A blank figure is announced as missing data, and a blank title falls back to the known title or,
// for "retos", to the key itself.
test.each([
  [entrada('falladas', { cifra: '12' }), 'Tus falladas: 12. Repasar'],
  [entrada('falladas', { titulo: 'Para hoy', cifra: ' ' }), 'Para hoy: sin datos. Repasar'],
  [entrada('retos', { titulo: '' }), 'retos: sin datos. Abrir'],
])('%j is announced as "%s"', (una, etiqueta) => {
  expect(tarjetaPracticar(una).etiqueta).toBe(etiqueta);
});

// Course 9 is not in the list, yet its group stays, without a course, and comes first because its
// entry does.
test('entries are grouped by course in order of appearance, with or without a known course', () => {
  const cursos = [{ id: 7, nombre: 'Permiso B', aula_categoria_id: 2 }];
  const grupos = porCurso(
    [entrada('liga', { curso_id: 9 }), entrada('simulacro'), entrada('repaso', { curso_id: 9 })],
    cursos,
  );
  expect(grupos.map(({ curso, entradas }) => [curso?.nombre, ...entradas.map((una) => una.clave)])).toEqual([
    [undefined, 'liga', 'repaso'],
    ['Permiso B', 'simulacro'],
  ]);
});

// Comparing by character code would put "Ámbito" last. Within "Vehículo", topic 4 stays before 3,
// as given.
test('topics are grouped by block in alphabetical order and keep their own', () => {
  const tema = (id: number, bloque: string) => ({ id, bloque, nombre: `Tema ${id}`, n_preguntas: 5 });
  const secciones = porBloque([
    tema(4, 'Vehículo'),
    tema(1, 'Ámbito'),
    tema(3, 'Vehículo'),
    tema(2, 'Conductor'),
  ]);
  expect(secciones.map(({ bloque, data }) => [bloque, ...data.map(({ id }) => id)])).toEqual([
    ['Ámbito', 1],
    ['Conductor', 2],
    ['Vehículo', 4, 3],
  ]);
});

/*
 * Checks the texts and lists of the home: the rows of the day, the lines for classes and exams,
 * the context of work and the greeting. Small builders make appointments and exams whose people
 * are null, so the fallback words show up in the expected rows. Lists are compared whole, since
 * their order is part of the rule.
 */
import { textoContexto } from './contexto';
import { elementosHoy, lineaClases, lineaExamenes } from './hoy';
import { primerasCitas, saludo } from './portada';

const cita = (id: number, hora: string | null, tipo_servicio = 'renta') => ({
  id,
  hora,
  persona: null,
  tipo_servicio,
});
const examen = (
  id: number,
  hora: string | null,
  tipo: string | null = null,
  centro: string | null = null,
) => ({
  id,
  hora,
  tipo,
  centro,
  alumno: null,
  contacto_id: null,
});

test('the rows of the day go by time, appointments before exams of the same time, those without one last', () => {
  // Appointment 1 has an empty hour and exam 4 a null one: both count as without a time, and the
  // appointment stays ahead because appointments are put in first.
  const filas = elementosHoy({
    citas: { items: [cita(1, '', 'otro'), cita(2, '12:00', 'iva_trimestral'), cita(3, '09:00')] },
    examenes: {
      items: [examen(4, null), examen(5, '09:00', 'teorico', 'Móstoles'), examen(6, '08:00', null, 'Cádiz')],
    },
  });
  expect(filas.map(({ id, hora, titulo, sub }) => [id, hora, titulo, sub])).toEqual([
    [6, '08:00', 'Alumno sin ficha', 'Examen · Cádiz'],
    [3, '09:00', 'Sin contacto', 'Cita · Renta'],
    [5, '09:00', 'Alumno sin ficha', 'Examen · teorico · Móstoles'],
    [2, '12:00', 'Sin contacto', 'Cita · IVA trimestral'],
    [1, null, 'Sin contacto', 'Cita · otro'],
    [4, null, 'Alumno sin ficha', 'Examen'],
  ]);
});

test.each([
  [null, null],
  [{ total: 0, proxima: null }, null],
  [{ total: 1, proxima: null }, '1 clase hoy · todas empezadas'],
  [{ total: 2, proxima: { hora: '10:30', profesor: null } }, '2 clases hoy · próxima 10:30'],
  [{ total: 9, proxima: { hora: '10:30', profesor: 'Inés' } }, '9 clases hoy · próxima 10:30 con Inés'],
])('the classes %j read %j', (clases, linea) => expect(lineaClases(clases)).toBe(linea));

// practico_pista and pista become the same word and count as one kind. In the last case the counts
// are equal, so the words keep the order of the exams.
test.each([
  [[], null],
  [['teorico'], '1 examen hoy · teórico'],
  [[null], '1 examen hoy · 1 otros'],
  [['practico_pista', 'pista', 'practico_pista'], '3 exámenes hoy · pista'],
  [['teorico', 'pista', 'pista', 'pista'], '4 exámenes hoy · 3 pista · 1 teórico'],
  [['cap_de_viajeros', null, 'destreza'], '3 exámenes hoy · 1 cap de viajeros · 1 otros · 1 destreza'],
])('the exams %j read %j', (tipos, linea) =>
  expect(lineaExamenes(tipos.map((tipo) => ({ tipo })))).toBe(linea),
);

test.each([
  [1, 2, null, 'Faro · Todos los centros'],
  [1, 0, null, 'Faro · Todos los centros'],
  [1, 2, 'Norte', 'Faro · Norte'],
  [1, 1, null, 'Faro'],
  [1, 1, 'Norte', 'Faro · Norte'],
  [2, 1, null, 'Gestora'],
  [3, 1, null, 'De la sesión'],
  [null, 2, null, 'Todos los centros'],
])('identity %j with %j centres, in %j, works in %j', (id, cuantosCentros, centroNombre, texto) => {
  // Identity 1 has a blank alcance_nombre, so its franquicia_nombre is expected; 2 has neither and
  // goes by its label. Identity 3 is not in this list, which leaves the label of the session.
  const perfiles = [
    { id: 1, label: 'Marta', alcance_nombre: ' ', franquicia_nombre: 'Faro' },
    { id: 2, label: 'Gestora', alcance_nombre: null, franquicia_nombre: null },
  ];
  const activa = id === null ? null : { id, label: 'De la sesión' };
  expect(textoContexto({ perfiles, activa, cuantosCentros, centroNombre })).toBe(texto);
});

// Only a missing name falls back to the address: an empty one is kept, and gives the bare
// greeting.
test.each([
  [{ name: 'Marta Gil', email: 'oficina@faro.test' }, 'Hola, Marta'],
  [{ email: 'marta@faro.test' }, 'Hola, marta'],
  [{ name: '', email: 'marta@faro.test' }, 'Hola'],
  [null, 'Hola'],
])('%j is greeted %j', (user, texto) => expect(saludo(user)).toBe(texto));

test('the home lists the four earliest appointments, one without a time first', () => {
  // A null time compares as empty text, which sorts before "09:00"; 17:00 comes fifth and is cut
  // off.
  const citas = ['17:00', '09:30:00', null, '12:00', '09:00'].map((hora_inicio) => ({ hora_inicio }));
  expect(primerasCitas(citas).map(({ hora_inicio }) => hora_inicio)).toEqual([
    null,
    '09:00',
    '09:30:00',
    '12:00',
  ]);
});

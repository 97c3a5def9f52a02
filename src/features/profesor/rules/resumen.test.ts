/*
 * Checks the home's rules on fixed data: which class or session comes next and how it is worded,
 * the ranges to ask for, the rows and totals of the day, and the small texts. The builders place
 * things in minutes from one fixed instant, so a test reads as "in 59 minutes" and no clock has to
 * be faked. Expected hours are wall-clock ones, so the suite needs a device zone at +01:00 that
 * goes to +02:00 on 29 March 2026, as Madrid does.
 */
import type { Agenda, Clase, EventoAgenda, SesionCurso } from '@/features/agenda';

import { lineasVersion } from '@/shared/edition/lineasVersion';
import { filasDeHoy, horasVacaciones, rangosDe, siguienteDe, sinEventosPendientes } from './resumen';
import { algunosNombres, primerNombre, saludo, textoDeCuantas, textoResumen, tinteSesion } from './textos';
import { textoSiguiente } from './textoSiguiente';

/** The Saturday before the clocks go forward. */
const AHORA = Date.parse('2026-03-28T10:00:00+01:00');
/**
 * The instant so many minutes from `AHORA`; negative and fractional minutes work too, and 59 gives
 * 10:59 local.
 */
const en = (minutos: number) => new Date(AHORA + minutos * 60_000).toISOString();
const HORA = 60;

/**
 * Lasts 45 minutes and takes its start as id. The cast lets a test leave out the fields that the
 * rules don't read.
 */
const clase = (inicio: number, mas: Partial<Clase> = {}) =>
  ({
    id: inicio,
    fecha_hora_inicio: en(inicio),
    fecha_hora_fin: en(inicio + 45),
    estado: 'confirmada',
    alumnos: [],
    ...mas,
  }) as Clase;
const sesion = (inicio: number, mas: Partial<SesionCurso> = {}) =>
  ({
    idSesion: 1,
    inicio: en(inicio),
    fin: en(inicio + 120),
    nAlumnos: 1,
    cursoCentro: 'Faro',
    ...mas,
  }) as SesionCurso;
/**
 * Unlike the other two builders, takes wall-clock hours, as events keep their date and times
 * apart.
 */
const evento = (inicio: string, fin: string, mas: Partial<EventoAgenda> = {}) =>
  ({ claseId: 1, fecha: '2026-03-28', inicio, fin, ...mas }) as EventoAgenda;
const agenda = (listas: Partial<Agenda>) => ({ clases: [], sesiones: [], eventos: [], ...listas }) as Agenda;

// Each row holds today, the classes of the month (null when the month is not at hand) and the text
// expected. At -44.7 a class has 18 seconds left, which round to 0 minutes, so it counts as over.
// From Saturday 10:00, 36 hours lead to Sunday 23:00 and not 22:00, because the night skips an
// hour; one hour more is Monday.
it.each<[string, Partial<Agenda>, Clase[] | null, string | null]>([
  ['a class in 59 minutes', { clases: [clase(90), clase(59)] }, null, 'En 59 min | 10:59 – 11:44'],
  ['a class in an hour', { clases: [clase(60)] }, [], 'A las 11:00 | 11:00 – 11:45'],
  [
    'a class under way',
    { clases: [clase(0, { ubicacion_recogida: 'Plaza' })] },
    [],
    'En curso ahora | 10:00 – 10:45 · Plaza',
  ],
  ['a class with seconds left', { clases: [clase(-44.7)] }, [], 'libre'],
  [
    'a session before the class',
    { clases: [clase(20)], sesiones: [sesion(10)] },
    [],
    'Tu próxima sesión · en 10 min | 10:10 – 12:10 · 1 alumno · Faro',
  ],
  ['both at one minute', { clases: [clase(30)], sesiones: [sesion(30)] }, [], 'En 30 min | 10:30 – 11:15'],
  [
    'a session under way',
    { sesiones: [sesion(-5, { nAlumnos: 0 })] },
    [],
    'Sesión en curso ahora | 09:55 – 11:55 · Faro',
  ],
  ['tomorrow, a day of 23 hours', {}, [clase(36 * HORA)], 'Próxima clase | Mañana · 23:00 – 23:45'],
  ['the midnight after it', {}, [clase(37 * HORA)], 'Próxima clase | lunes 30 · 00:00 – 00:45'],
  [
    'only what will not be given',
    { clases: [clase(60, { estado: 'finalizada' })] },
    [
      clase(60, { estado: 'finalizada' }),
      clase(90, { estado_alumno: 'no_show' }),
      clase(3000, { estado: 'cancelada' }),
    ],
    'libre',
  ],
  ['an event alone', { eventos: [evento('08:00', '09:00')] }, [], null],
  ['nothing today and no month at hand', {}, null, null],
])('announces %s', (_caso, hoy, mes, esperado) => {
  const siguiente = siguienteDe(agenda(hoy), mes ? agenda({ clases: mes }) : undefined, AHORA);
  // These two outcomes have no wording, so the type itself, or null, is compared.
  if (!siguiente || siguiente.tipo === 'libre') return expect(siguiente?.tipo ?? null).toBe(esperado);
  const { etiqueta, detalle } = textoSiguiente(siguiente, AHORA);
  expect(`${etiqueta} | ${detalle}`).toBe(esperado);
});

// The day runs from 23:00Z to 22:00Z, 23 hours; adding 24 to midnight would end it at 01:00. The
// trip through JSON turns the dates into comparable strings.
it('asks for a day and a month of the calendar when the clocks go forward', () =>
  expect(JSON.parse(JSON.stringify(rangosDe(new Date(2026, 2, 29))))).toEqual({
    hoy: { desde: '2026-03-28T23:00:00.000Z', hasta: '2026-03-29T22:00:00.000Z' },
    mes: { desde: '2026-02-28T23:00:00.000Z', hasta: '2026-03-31T22:00:00.000Z' },
  }));

it('lists and counts the day without what the office has yet to approve', () => {
  const vacaciones = { conceptoSlug: 'vacaciones' };
  const hoy = sinEventosPendientes(
    agenda({
      clases: [clase(60)],
      sesiones: [sesion(60), sesion(-60)],
      eventos: [
        evento('11:00', '12:30', vacaciones),
        evento('08:00', '16:00', { ...vacaciones, pendiente: true }),
      ],
    }),
  );
  // 09:00 first, then three rows at 11:00 that keep the order class, session, event. The pending
  // event at 08:00 would have led the list and added its hours to the 1.5.
  expect(filasDeHoy(hoy).map(({ tipo }) => tipo)).toEqual(['sesion', 'clase', 'sesion', 'evento']);
  expect(textoResumen(hoy)).toBe('1 clase · 2 sesiones · 1 evento');
  expect(textoDeCuantas({ ...hoy, clases: [] })).toBe('de 0 clases y 2 sesiones y 1 evento');
  expect(horasVacaciones(hoy)).toBe(1.5);
});

// The hours sit on the borders of the greeting: 13:00 is already afternoon and 21:00 night.
// Without an offset they are read as local time. With no name, the part of the email before the @
// stands in.
it.each([
  ['12:59', 'ANDRÉS vega', 'Buenos días, Andrés'],
  ['13:00', null, 'Buenas tardes, Avega'],
  ['21:00', '  ana ', 'Buenas noches, Ana'],
])('greets at %s', (hora, nombre, esperado) =>
  expect(`${saludo(Date.parse(`2026-03-28T${hora}`))}, ${primerNombre(nombre, 'aVega@faro.test')}`).toBe(
    esperado,
  ),
);

// The blank name is dropped but still takes one of the three places, so the rest is 5 - 3 = 2.
it('names the first three students', () =>
  expect(
    algunosNombres(['Ana Gil', '', 'Hugo', 'Nora', 'Pau'].map((nombre_completo) => ({ nombre_completo }))),
  ).toBe('Ana, Hugo y 2 más'));

// The special colour matches in either case, a six-digit hex gets the alpha 26 (38 of 255, about
// 15%), and a colour by name can't take a suffix, so it falls back to grey.
it.each([
  ['#AEFF00', 'transparent'],
  ['#0ea5e9', '#0ea5e926'],
  ['teal', '#f1f5f9'],
])('tints the tile of a course in %s', (cursoColor, tinte) =>
  expect(tinteSesion(sesion(0, { cursoColor }))).toBe(tinte),
);

// The tag is expected without its own date, and a null channel leaves no trace.
it('describes an update that came over the air', () =>
  expect(
    lineasVersion({
      nombre: 'Pumo Pro',
      version: '1.4.21',
      versionApk: '1.4.0',
      bundleTag: 'OTA 3f2a · 09/03/26',
      esOta: true,
      actualizadoEl: '09/03/2026 18:05',
      runtime: '5',
      canal: null,
    }),
  ).toEqual({
    titulo: 'Pumo Pro 1.4.21',
    origen: 'Actualizada por OTA el 09/03/2026 18:05 · OTA 3f2a',
    paquete: 'APK 1.4.0 · runtime 5',
  }));

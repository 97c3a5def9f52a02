/*
 * Builds the agenda's starting data around the clock it is given, so classes, sessions and events
 * fall on days counted from today. `demo` first makes the people, vehicles, sessions and events,
 * then passes that model to `clases`, which adds classes to it through `nuevaClase`. That order is
 * needed because `nuevaClase` finds the student's enrolment in the model. Classes with fixed ids
 * show particular states, and the rotating `JORNADAS` fill the other weekdays.
 */
import { diaDe, diaSemana, instante, masDias, masMinutos, timestamp } from '../../madrid';
import { type DemoClase, type DemoEvento, type DemoSesion, type Modelo, nuevaClase } from './modelo';
import { alumnos, ANDRES, INES, profesores, vehiculos } from './personas';

/** Andrés's classes that are in a state worth a look, by their ids. The journeys' clock stands at ten. */
export const CLASES = {
  // Today
  firmada: 1001,
  noPresentado: 1002,
  enCurso: 1003,
  confirmada: 1004,
  planificada: 1005,
  liberada: 1006,
  examen: 1007,
  /** The second of the day for the student of `confirmada`. */
  siguiente: 1008,
  cursoA: 1009,
  // Yesterday
  sinFirmar: 1011,
  faltaKm: 1012,
  faltaFirmaProfesor: 1013,
  anulada: 1014,
  cancelada: 1015,
};

/** Andrés's course sessions: yesterday's, today's and that of the day after tomorrow. */
export const SESIONES = { firmada: 801, firmable: 802, futura: 803 };

/** Start, minutes and student of an ordinary day's classes; the days take turns with these. */
type Jornada = [hora: string, minutos: number, alumnoId: number][];

// prettier-ignore
const JORNADAS: Record<number, Jornada[]> = {
  [ANDRES]: [
    [['09:00', 45, 501], ['09:45', 45, 503], ['11:00', 90, 507], ['16:00', 45, 502], ['17:00', 45, 504]],
    [['08:30', 45, 502], ['10:00', 45, 505], ['12:00', 45, 506], ['16:30', 90, 501]],
    [['09:00', 90, 504], ['11:00', 45, 503], ['12:00', 45, 508], ['17:00', 45, 507]],
  ],
  [INES]: [
    [['08:00', 45, 511], ['11:00', 45, 512], ['12:00', 60, 513], ['16:00', 90, 514]],
    [['09:00', 60, 513], ['12:30', 45, 511], ['17:00', 45, 512]],
    [['08:30', 90, 514], ['11:30', 45, 513], ['16:30', 45, 511]],
  ],
};

const CURSOS = {
  cap: { nombre: 'CAP Mercancías', centro: 'Faro Centro', codigo: 'CAP-14', tipoId: 2, color: '#0ea5e9' },
  puntos: {
    nombre: 'Recuperación de puntos',
    centro: 'Faro Norte',
    codigo: 'RP-08',
    tipoId: 12,
    color: null,
  },
  a: { nombre: 'Curso A', centro: 'Pista de Faro', codigo: 'A-03', tipoId: 13, color: null },
};

/** Finished and signed by both; `falta` names a step of the closing that was left out. */
const dada = (fin: Date, id: number, falta: DemoClase['cierrePendiente'] = null): Partial<DemoClase> => ({
  estado: 'finalizada',
  estadoAlumno: 'asistio',
  cierrePendiente: falta,
  asistencia: {
    firma_file_id: 70_000 + id,
    firma_sha256: id.toString(16).padStart(4, '0').repeat(16),
    registrada_at: timestamp(fin),
    ...(falta !== 'firma_profesor' && {
      firma_profesor_file_id: 80_000 + id,
      firma_profesor_at: timestamp(fin),
    }),
  },
});

/**
 * Adds to `modelo.clases` in place and returns nothing. No balance is touched here: a signed class
 * leaves the enrolment's `saldo` as `alumnos` set it.
 */
function clases(modelo: Modelo, ahora: Date) {
  const hoy = diaDe(ahora);
  const ayer = masDias(hoy, -1);
  const clase = (id: number, dia: string, [hora, minutos, alumnoId]: Jornada[0], identidadId = ANDRES) => {
    const inicio = instante(dia, hora);
    // Student 508 is enrolled for A2 only, which vehicle 303 allows and the two cars do not.
    // Otherwise the vehicle follows the instructor. These numbers must match the ids in
    // `personas`.
    const vehiculoId = alumnoId === 508 ? 303 : identidadId === ANDRES ? 301 : 302;
    return nuevaClase(modelo, {
      id,
      identidadId,
      alumnoId,
      vehiculoId,
      inicio,
      fin: masMinutos(inicio, minutos),
    });
  };
  // `Object.assign` changes the very object that `nuevaClase` has put in the model, so nothing has
  // to be stored again.
  const con = (una: DemoClase, datos: Partial<DemoClase>) => Object.assign(una, datos);
  // The class's end serves as the time of signing and its id makes the file ids: class 1001 gets
  // 71001 and 81001. Leaving out `falta` passes undefined, which the default in `dada` turns into
  // null, a complete closing.
  const firmar = (una: DemoClase, falta?: DemoClase['cierrePendiente']) =>
    con(una, dada(una.fin, una.id, falta));

  // For whoever starts the platform early, the day's first two classes are still to come.
  const primera = clase(CLASES.firmada, hoy, ['08:00', 45, 503]);
  // With the clock at ten, a class from 08:00 to 08:45 is over and gets signed; at 08:30 it would
  // stay planned.
  if (primera.fin <= ahora) firmar(primera);
  const segunda = clase(CLASES.noPresentado, hoy, ['08:45', 45, 506]);
  if (segunda.fin <= ahora) con(segunda, { estado: 'finalizada', estadoAlumno: 'no_show' });
  con(clase(CLASES.enCurso, hoy, ['09:45', 45, 501]), {
    estado: 'confirmada',
    ubicacion: 'Plaza del Faro, 3',
  });
  con(clase(CLASES.confirmada, hoy, ['11:00', 45, 502]), { estado: 'confirmada' });
  con(clase(CLASES.planificada, hoy, ['12:00', 45, 504]), { recordadaAt: instante(ayer, '19:30') });
  con(clase(CLASES.liberada, hoy, ['13:00', 45, 505]), { liberada: true });
  con(clase(CLASES.examen, hoy, ['16:00', 30, 507]), { estado: 'confirmada', tipo: 'Examen Circulación' });
  // Same student as the class at 11:00, still open and later that day, so `siguienteDe` in
  // `estados` finds this one as the next.
  clase(CLASES.siguiente, hoy, ['17:00', 45, 502]);
  con(clase(CLASES.cursoA, hoy, ['20:00', 60, 508]), { esCursoA: true });

  // Finished but with neither attendance nor a student state, so it counts as closed and can still
  // be marked as a no-show.
  con(clase(CLASES.sinFirmar, ayer, ['09:00', 45, 504]), { estado: 'finalizada' });
  // Both signatures are there and only the kilometres are pending; in the class after it, the
  // instructor's signature fields are left out altogether.
  firmar(clase(CLASES.faltaKm, ayer, ['10:00', 45, 501]), 'km');
  firmar(clase(CLASES.faltaFirmaProfesor, ayer, ['11:00', 90, 507]), 'firma_profesor');
  con(clase(CLASES.anulada, ayer, ['13:00', 45, 505]), {
    estado: 'finalizada',
    firmaRetirada: { motivo: 'Firmada por otra persona', at: instante(ayer, '19:10').toISOString() },
  });
  con(clase(CLASES.cancelada, ayer, ['16:00', 45, 502]), { estado: 'cancelada' });

  // Generated ids begin at 2001, clear of the fixed ones and below 5000, where `nuevaClase` starts
  // when it is given no id.
  let id = 2000;
  // Day -42 must stay the earliest unless the offset in `(n + 42) % 3` grows with it, since a
  // negative remainder would find no entry in `JORNADAS`. Today gives 42 % 3 = 0, the first list.
  // Weekends use up a turn although they get no classes.
  for (let n = -42; n <= 13; n++) {
    const dia = masDias(hoy, n);
    if ([0, 6].includes(diaSemana(dia))) continue;
    // Andrés's today and yesterday are written out above. Including him here would, on a weekday,
    // give him a second class at 09:45 today.
    for (const identidadId of n === 0 || n === -1 ? [INES] : [ANDRES, INES])
      for (const hueco of JORNADAS[identidadId]![(n + 42) % 3]!) {
        const una = clase(++id, dia, hueco, identidadId);
        // Past classes are signed, the remaining ones up to tomorrow are confirmed, and later ones
        // keep the `planificada` of a new booking. At ten on a weekday, Inés's class of 08:00 is
        // signed and that of 11:00 confirmed.
        if (una.fin < ahora) firmar(una);
        else if (n <= 1) una.estado = 'confirmada';
      }
  }
}

function sesiones(hoy: string): DemoSesion[] {
  // `n` counts days from today, and a session before today is already signed. `duplicaAlumnos`
  // compares object identity, so `curso` has to be the entry of `CURSOS` itself and not a copy.
  const sesion = (
    id: number,
    identidadId: number,
    n: number,
    curso: DemoSesion['curso'],
    nAlumnos: number,
  ) => ({
    id,
    identidadId,
    inicio: instante(masDias(hoy, n), '18:00'),
    fin: instante(masDias(hoy, n), '20:00'),
    curso,
    nAlumnos,
    duplicaAlumnos: curso === CURSOS.a,
    firmada: n < 0,
  });
  return [
    sesion(SESIONES.firmada, ANDRES, -1, CURSOS.cap, 12),
    sesion(SESIONES.firmable, ANDRES, 0, CURSOS.cap, 12),
    sesion(SESIONES.futura, ANDRES, 2, CURSOS.a, 3),
    sesion(811, INES, 0, CURSOS.puntos, 9),
    sesion(812, INES, 2, CURSOS.puntos, 9),
  ];
}

function eventos(hoy: string): DemoEvento[] {
  // `franja` must have the form "14:00-15:00" with two-digit hours: the first five characters are
  // the start, and what follows the dash is the end.
  const evento = (
    claseId: number,
    identidadId: number,
    n: number,
    franja: string,
    etiqueta: string,
    slug: string,
  ) => ({
    claseId,
    identidadId,
    fecha: masDias(hoy, n),
    inicio: franja.slice(0, 5),
    fin: franja.slice(6),
    etiqueta,
    conceptoSlug: slug,
    pendiente: false,
    solicitudId: null,
  });
  // All three concepts need no approval, so their instructors can move or delete these events.
  return [
    evento(901, ANDRES, -1, '14:00-15:00', 'ITV', 'itv'),
    evento(902, ANDRES, 0, '14:00-15:00', 'Taller', 'taller'),
    evento(911, INES, 1, '14:00-15:00', 'Clase teórica', 'clase_teorica'),
  ];
}

/** Six weeks of work behind the clock and two ahead of it. */
export function demo(ahora: Date): Modelo {
  const hoy = diaDe(ahora);
  const modelo: Modelo = {
    profesores: profesores(),
    vehiculos: vehiculos(),
    alumnos: alumnos(hoy),
    clases: [],
    sesiones: sesiones(hoy),
    eventos: eventos(hoy),
  };
  // Has to come after the model has its students; otherwise each class would be left with a null
  // `matriculaId`.
  clases(modelo, ahora);
  return modelo;
}

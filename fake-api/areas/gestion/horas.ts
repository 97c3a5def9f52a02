/*
 * Works out an instructor's hours for a month and the five before it from the agenda's classes,
 * course sessions and events. `mesDe` turns the three sources into uniform entries, groups them by
 * concept and adds them up. `responder` runs it once per month and answers with the requested
 * month in full plus a series of six totals.
 */
import type { Area } from '../../area';
import { type Call, ok, refuse } from '../../http';
import { diaDe, horaDe, instante } from '../../madrid';
import { agenda } from '../agenda';
import { alumnoDe, type Modelo } from '../agenda/modelo';
import { conModulo } from './conModulo';

/**
 * Concepts with these slugs are listed with their hours but stay out of `total`.
 */
const NO_COMPUTAN = ['ausencia', 'festivo'];
/**
 * This only sets a flag: 'itv' hours still count towards `total`.
 */
const SUPLIDOS = ['itv'];

type Tramo = { inicio: Date; fin: Date };

/**
 * Dates become milliseconds, and 3,600,000 make an hour: 10:00 to 10:45 gives 0.75.
 */
const horasDe = ({ inicio, fin }: Tramo) => (+fin - +inicio) / 3_600_000;
const suma = (partes: { horas: number }[]) => partes.reduce((total, { horas }) => total + horas, 0);

function grupos<Uno>(todos: Uno[], clave: (uno: Uno) => string) {
  // Groups follow the order in which their keys first appear. None is empty, which is what allows
  // `suyas[0]!` further down.
  return [...new Set(todos.map(clave))].map((una) => todos.filter((uno) => clave(uno) === una));
}

/** What an instructor's agenda holds of a month, as far as it has gone by. */
function mesDe(modelo: Modelo, identidadId: number, mes: string, ahora: Date) {
  // The start alone decides the month, and a stretch counts once it has begun.
  const suyo = (uno: Tramo & { identidadId: number }) =>
    uno.identidadId === identidadId && diaDe(uno.inicio).startsWith(mes) && uno.inicio <= ahora;
  const clases = modelo.clases.filter((una) => suyo(una) && una.estado === 'finalizada');
  // No-shows and classes with a withdrawn signature earn no hours; the latter are reported apart
  // in `retiradas`.
  const dadas = clases.filter((una) => !una.firmaRetirada && una.estadoAlumno !== 'no_show');
  // Events hold their day and times separately and must become instants first, because `suyo` and
  // `horasDe` work with dates.
  const eventos = modelo.eventos
    .map((uno) => ({ ...uno, inicio: instante(uno.fecha, uno.inicio), fin: instante(uno.fecha, uno.fin) }))
    .filter((uno) => suyo(uno) && !uno.pendiente);

  const partida = (tramo: Tramo, slug: string, label: string, linea?: string) => ({
    slug,
    label,
    linea,
    horas: horasDe(tramo),
  });
  const partidas = [
    ...dadas.map((una) => partida(una, 'practicas', 'Clases prácticas', alumnoDe(modelo, una)?.nombre)),
    ...modelo.sesiones
      .filter((una) => suyo(una) && una.firmada)
      .map((una) => partida(una, 'cursos', 'Cursos', una.curso.nombre)),
    ...eventos.map((uno) => partida(uno, uno.conceptoSlug ?? 'otros', uno.etiqueta)),
  ];
  const conceptos = grupos(partidas, ({ slug }) => slug).map((suyas) => {
    // Entries that share a slug but differ in label appear under the label of the first.
    const { slug, label } = suyas[0]!;
    return {
      slug,
      label,
      horas: suma(suyas),
      computa: !NO_COMPUTAN.includes(slug),
      esSuplido: SUPLIDOS.includes(slug),
    };
  });
  // Events carry no `linea`, so they add to a concept's hours but not to its detail.
  const lineasDe = (slug: string) =>
    grupos(
      partidas.filter((una) => una.slug === slug && una.linea),
      ({ linea }) => linea!,
    ).map((suyas) => ({ label: suyas[0]!.linea, horas: suma(suyas) }));

  return {
    mes,
    total: suma(conceptos.filter(({ computa }) => computa)),
    conceptos,
    detalle: Object.fromEntries(conceptos.map(({ slug }) => [slug, lineasDe(slug)])),
    retiradas: clases
      .filter((una) => una.firmaRetirada)
      .map((una) => ({
        claseId: una.id,
        fecha: diaDe(una.inicio),
        hora: horaDe(una.inicio),
        alumnos: [alumnoDe(modelo, una)?.nombre].filter(Boolean),
        duracionHoras: horasDe(una),
        motivo: una.firmaRetirada?.motivo,
        borrada: false,
      })),
    sinFirma: { n: dadas.filter((una) => !una.asistencia).length },
    noComputables: 0,
  };
}

function mesAntes(mes: string, meses: number) {
  // Starting from day 1 keeps the shift from spilling into another month, and the UTC methods keep
  // the local time zone out. Five months before '2024-02' is '2023-09'.
  const dia = new Date(`${mes}-01`);
  dia.setUTCMonth(dia.getUTCMonth() - meses);
  return dia.toISOString().slice(0, 7);
}

/** An instructor's billable hours, counted from the agenda: for the office, and for the instructor. */
export const horas: Area<void> = (on, context) => {
  const modelo = context.of(agenda);
  const profesorDe = ({ params }: Call) =>
    modelo.profesores.find(({ personaId }) => personaId === Number(params.id));

  function responder(call: Call) {
    const { mes = '' } = call.query;
    const profesor = profesorDe(call);
    if (!profesor) return refuse(404, 'Profesor no encontrado');
    // Must come before `mesAntes`, where `toISOString` would throw on a month such as 13.
    if (!/^\d{4}-(0[1-9]|1[0-2])$/.test(mes)) return refuse(400, 'Mes no válido');
    // Oldest first, so that `meses.at(-1)` is the month asked for.
    const meses = [5, 4, 3, 2, 1, 0].map((n) =>
      mesDe(modelo, profesor.identidadId, mesAntes(mes, n), context.now()),
    );
    return ok({ ...meses.at(-1), serie: meses.map((uno) => ({ mes: uno.mes, total: uno.total })) });
  }

  // Instructors read their own hours without needing the module; other callers must have it.
  on('GET', '/mobile/profesores/:id/horas', (call) =>
    profesorDe(call)?.identidadId === call.session.identidadId
      ? responder(call)
      : conModulo(context, 'autoescuela', responder)(call),
  );
};

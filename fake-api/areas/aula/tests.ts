/*
 * Hands a student generated questions, takes back the finished attempt and works out readiness
 * figures from the stored attempts. Handing out questions stores nothing: an attempt exists once
 * test/finalizar has accepted it, after defecto finds no fault. It then goes to the front of
 * alumno.tests, the list that elegir reads to choose the next questions and that preparacion sums
 * up through balance and semaforo. Because of that order, the first entries of the list are the
 * latest ones handed in.
 */
import { ok, refuse } from '../../http';
import { type DemoAlumno, falladas } from './alumnos';
import { piezaDe } from './aprende';
import { type Aula, hasOnly } from './aula';
import { IMAGENES, MEZCLADAS, PREGUNTAS, TEMAS } from './banco';
import { CURSOS } from './curso';

const MODOS = ['examen_dgt', 'aleatorio', 'dificultad', 'evolucion', 'tematico', 'falladas'];

/**
 * Null means that nothing has been answered yet, which is grey and not red. The limits belong to
 * the better colour: 90 is green, 89 and 60 are amber, 59 is red.
 */
const semaforo = (pct: number | null) =>
  pct === null ? 'gris' : pct >= 90 ? 'verde' : pct >= 60 ? 'ambar' : 'rojo';

/** What the tests of a student say about one group of questions. */
function balance(alumno: DemoAlumno, ids: number[]) {
  // A set, so a question met in several tests counts once.
  const vistas = new Set(alumno.tests.flatMap((test) => test.preguntas));
  const respondidas = ids.filter((id) => vistas.has(id));
  const mal = falladas(alumno);
  // A seen question is good unless falladas holds it. With 10 ids, 4 of them seen and 1 of those
  // failed, pctCompletado is 40 and pctAciertos is 75.
  const buenas = respondidas.filter((id) => !mal.has(id)).length;
  return {
    totalRespondidas: respondidas.length,
    totalEnBanco: ids.length,
    pctCompletado: Math.round((respondidas.length / ids.length) * 100),
    pctAciertos: respondidas.length ? Math.round((buenas / respondidas.length) * 100) : null,
  };
}

/**
 * The topic and failed modes take the first n matches in bank order, so they repeat the same
 * questions until the bank filter gives something else. The other modes share one walk through
 * MEZCLADAS. Fewer than n come back when there are not enough.
 */
function elegir(alumno: DemoAlumno, modo: string, n: number, tema: number) {
  if (modo === 'tematico') return PREGUNTAS.filter((pregunta) => pregunta.tema === tema).slice(0, n);
  if (modo === 'falladas') {
    const mal = falladas(alumno);
    return PREGUNTAS.filter((pregunta) => mal.has(pregunta.id)).slice(0, n);
  }
  // Every test begins where the one before it ended.
  const desde = alumno.tests.reduce((suma, test) => suma + test.total, 0) % MEZCLADAS.length;
  // Joins the tail to the head so that a test can run past the end. With 50 mixed questions and
  // 120 already answered, desde is 20: questions 20 to 49 come first, then 0 to 19.
  return [...MEZCLADAS.slice(desde), ...MEZCLADAS.slice(0, desde)].slice(0, n);
}

/**
 * Version 4 in lower case; capitals are refused.
 */
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
const INSTANTE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

interface Entrega {
  client_test_uuid: string;
  categoria_id: number;
  modo: string;
  iniciado_at: string;
  finalizado_at: string;
  /**
   * respuesta_seleccionada is a position in the question's opciones, or -1 when none was chosen.
   */
  preguntas: { pregunta_id: number; respuesta_seleccionada: number; acierto: boolean }[];
  modo_test?: string;
  tema_id?: number;
}

/** Why a whole attempt cannot be taken, if so. */
function defecto(body: Entrega, alumno: DemoAlumno) {
  const campos = ['client_test_uuid', 'categoria_id', 'modo', 'iniciado_at', 'finalizado_at', 'preguntas'];
  if (!hasOnly(body, [...campos, 'modo_test?', 'tema_id?'])) return 'cuerpo_invalido';
  if (!UUID.test(body.client_test_uuid)) return 'uuid';
  if (!INSTANTE.test(body.iniciado_at) || !INSTANTE.test(body.finalizado_at)) return 'fecha';
  // A student without acceso fails here too, since the optional chain gives undefined.
  if (!MODOS.includes(body.modo) || !alumno.acceso?.categorias.includes(body.categoria_id)) return 'modo';
  // modo_test and tema_id travel together: either both are absent, or they are 'practica' and a
  // known topic.
  const practica = body.modo_test === 'practica' && TEMAS.some((tema) => tema.id === body.tema_id);
  if (!practica && (body.modo_test !== undefined || body.tema_id !== undefined)) return 'tema';
  const coherente = body.preguntas.every(({ pregunta_id, respuesta_seleccionada, acierto }) => {
    const opciones = PREGUNTAS.find(({ id }) => id === pregunta_id)?.opciones;
    if (!opciones) return false;
    // Must come before the lookup: opciones[-1] is undefined, which does not equal false, so a
    // question left blank would spoil the whole attempt.
    if (respuesta_seleccionada === -1) return acierto === false;
    // A position outside the options gives undefined, which matches neither true nor false, and
    // the attempt is refused.
    return opciones[respuesta_seleccionada]?.es_correcta === acierto;
  });
  return coherente ? null : 'acierto_incoherente';
}

/** Generated tests: the phone plays them and hands in the whole attempt. */
export function tests(aula: Aula) {
  aula.content('GET', 'test/preguntas', (alumno, { query }) => {
    const { categoria, modo = '', n = '20', tema = '0' } = query;
    const conocidos = hasOnly(query, ['categoria', 'modo', 'token', 'n?', 'tema?']);
    if (!conocidos || !MODOS.includes(modo) || !/^[1-9]\d?$/.test(n)) return refuse(400, 'parametros');
    // Both sides must agree: the topic mode needs a known tema, and any other mode must not name
    // one. The default '0' counts as no topic as long as no entry of TEMAS has id 0.
    if ((modo === 'tematico') !== TEMAS.some(({ id }) => id === Number(tema))) return refuse(400, 'tema');
    if (!alumno.acceso?.categorias.includes(Number(categoria))) return refuse(404, 'categoria');
    const preguntas = elegir(alumno, modo, Number(n), Number(tema));
    return ok({ preguntas: preguntas.map(({ tema: _, ...pregunta }) => pregunta) });
  });

  aula.content('POST', 'test/finalizar', (alumno, { body }) => {
    const no = defecto(body, alumno);
    if (no) return refuse(400, no);
    const respuestas = (body as Entrega).preguntas;
    // The phone's uuid makes a resend harmless: the stored test is found, its score is returned
    // again, and neither the points nor the list change.
    let test = alumno.tests.find(({ uuid }) => uuid === body.client_test_uuid);
    const ya_registrado = test !== undefined;
    if (!test) {
      const fallos = respuestas.filter((uno) => !uno.acierto).map((uno) => uno.pregunta_id);
      test = {
        uuid: body.client_test_uuid,
        categoria: body.categoria_id,
        fecha: body.finalizado_at,
        aciertos: respuestas.length - fallos.length,
        total: respuestas.length,
        preguntas: respuestas.map((uno) => uno.pregunta_id),
        fallos,
      };
      alumno.tests.unshift(test);
      // One point for each right answer.
      alumno.juego.xpHoy += test.aciertos;
      alumno.juego.xpTotal += test.aciertos;
      if (body.modo_test === 'practica') {
        // A bank topic may serve several course topics; the questions piece of each one is marked
        // as learned.
        const suyos = CURSOS.flatMap((curso) => curso.temas).filter((tema) => tema.banco === body.tema_id);
        suyos.forEach((tema) => alumno.aprendido.add(`pieza/${piezaDe(tema.id, 'preguntas')}`));
      }
    }
    const { aciertos: score, total } = test;
    // Passing takes nine tenths: 27 of 30 passes, 26 does not.
    return ok({ score, total, aprobado: score >= total * 0.9, ya_registrado });
  });

  aula.content('GET', 'temas', (alumno, { query }) => {
    if (!alumno.acceso?.categorias.includes(Number(query.categoria))) return refuse(404, 'categoria');
    const cuantas = (tema: number) => PREGUNTAS.filter((pregunta) => pregunta.tema === tema).length;
    return ok({ temas: TEMAS.map((tema) => ({ ...tema, n_preguntas: cuantas(tema.id) })) });
  });

  aula.content('GET', 'preparacion/:categoria', (alumno, { params }) => {
    const suyos = alumno.tests.filter((test) => test.categoria === Number(params.categoria));
    // Blocks keep the order in which TEMAS first names them, and their codes B1, B2 and so on
    // follow from that position.
    const bloques = [...new Set(TEMAS.map((tema) => tema.bloque))].map((titulo, i) => {
      const temas = TEMAS.filter((tema) => tema.bloque === titulo).map((tema) => tema.id);
      const ids = PREGUNTAS.filter((pregunta) => temas.includes(pregunta.tema)).map(
        (pregunta) => pregunta.id,
      );
      const cifras = balance(alumno, ids);
      const distribucionExamenPct = Math.round((ids.length / PREGUNTAS.length) * 100);
      return {
        codigo: `B${i + 1}`,
        orden: i + 1,
        titulo,
        semaforo: semaforo(cifras.pctAciertos),
        distribucionExamenPct,
        ...cifras,
      };
    });
    // Adds up answers, not percentages, so long tests weigh more: 10 of 10 and 10 of 30 give 50,
    // not 67. A repeated question counts each time here, unlike in balance.
    const respondidas = suyos.reduce((suma, test) => suma + test.total, 0);
    const aciertos = suyos.reduce((suma, test) => suma + test.aciertos, 0);
    const pctAciertosGlobal = respondidas ? Math.round((aciertos / respondidas) * 100) : null;
    return ok({
      semaforoGlobal: semaforo(pctAciertosGlobal),
      pctAciertosGlobal,
      totalTestsCompletados: suyos.length,
      bloques,
      ultimosTests: suyos.slice(0, 5).map(({ uuid, fecha, aciertos, total }) => ({
        testId: uuid,
        fecha,
        aprobado: aciertos >= total * 0.9,
        aciertos,
        total,
      })),
    });
  });

  // Pictures are public files of the platform.
  aula.on(
    'GET',
    '/aula/imagenes/:nombre',
    ({ params }) => {
      const imagen = IMAGENES.get(params.nombre!);
      return imagen ? ok(imagen, { 'content-type': 'image/svg+xml' }) : refuse(404, 'imagen');
    },
    { open: true },
  );
}

/*
 * Runs the life of a topic's evaluation over four routes: open, read, answer and finish. Opening
 * stores a test in the student's own record, and the other three find it there by its id. Answers
 * are kept by position in that test, and one shared helper joins them to the questions for both
 * reading and correcting. Finishing closes the test, counts the attempt and, on a pass, marks the
 * piece and its topic as learnt.
 */
import { ok, refuse } from '../../http';
import type { DemoAlumno, DemoEvaluacion } from './alumnos';
import { piezaDe, temaDePieza } from './aprende';
import { type Aula, BAD_BODY, hasOnly } from './aula';
import { PREGUNTAS } from './banco';

/**
 * Counts finished tests for one piece. An open test takes no attempt until it is finished.
 */
const INTENTOS = 5;
/**
 * An unanswered question counts as a miss too. With 5 questions, 4 right answers pass and 3 do
 * not.
 */
const FALLOS_PERMITIDOS = 1;

/** Evaluations of a topic: the platform holds the test, saves each answer and corrects it. */
export function evaluacion(aula: Aula) {
  // Shared by all students of this area, so no two tests get the same id. It is raised before use,
  // which makes the first id 8001.
  let ultimo = 8000;
  // Looks just in the student's own tests, so the id of somebody else's test is treated as one
  // that does not exist. A missing or non-numeric id becomes NaN, which equals nothing, and also
  // finds no test.
  const testDe = (alumno: DemoAlumno, id: string | undefined) =>
    alumno.evaluaciones.find((test) => test.id === Number(id));
  // The full view of a test, right answers and explanations included, so a route that serves a
  // running test has to strip it first. Positions start at 1 and are the keys of the saved
  // answers. An unanswered question gives null, while a choice of option 0 survives because ??
  // replaces just null and undefined.
  const preguntasDe = (test: DemoEvaluacion) =>
    test.preguntas.map(({ id, enunciado, imagen_url, opciones, explicacion }, i) => ({
      orden: i + 1,
      pregunta_id: id,
      enunciado,
      imagen_url,
      opciones,
      explicacion,
      respuesta_idx: test.respuestas.get(i + 1) ?? null,
    }));

  aula.content('POST', 'aprende/evaluacion/:pieza/abrir', (alumno, { params, body }) => {
    if (!hasOnly(body, [])) return BAD_BODY;
    const pieza = Number(params.pieza);
    const tema = temaDePieza(pieza);
    // The number must belong to a topic that has an evaluation and be the evaluation piece itself;
    // another piece of the same topic gets the same 404.
    if (!tema?.evaluacion || pieza !== piezaDe(tema.id, 'evaluacion')) return refuse(404, 'evaluacion');
    // At most one test per piece is open at a time. The refusal carries its id so that the student
    // can go on with it.
    const abierto = alumno.evaluaciones.find((test) => test.pieza === pieza && !test.terminado);
    if (abierto)
      return refuse(409, 'en_curso', {
        test_id: abierto.id,
        mensaje: 'Tienes esta evaluación a medias. Puedes seguir donde la dejaste.',
      });
    // A piece without an entry counts as zero attempts. After five finished tests no new one
    // opens, whether or not one of them was a pass.
    if ((alumno.intentos.get(pieza)?.intentos ?? 0) >= INTENTOS)
      return refuse(409, 'tope', { mensaje: 'Has agotado los intentos de esta evaluación.' });
    // Takes the topic's whole set of questions, in bank order, with no draw or shuffle. Repeated
    // attempts therefore show the same test, and the positions used as answer keys stay fixed for
    // its life.
    const test: DemoEvaluacion = {
      id: ++ultimo,
      pieza,
      inicio: aula.context.now().toISOString(),
      terminado: false,
      preguntas: PREGUNTAS.filter((pregunta) => pregunta.tema === tema.banco),
      respuestas: new Map(),
    };
    alumno.evaluaciones.push(test);
    return ok({ test_id: test.id });
  });

  aula.content(
    'GET',
    'public-test/:id',
    (alumno, { params }) => {
      const test = testDe(alumno, params.id);
      if (!test) return refuse(404, 'test', { mensaje: 'Este test no existe.' });
      // The time limit allows one minute per question. Explanations are dropped and each option is
      // cut down to its text, which removes the mark of the right one. This also holds after
      // finishing: the correction comes from the finishing route.
      return ok({
        estado: test.terminado ? 'finalizado' : 'en_curso',
        tiempo_limite_min: test.preguntas.length,
        fecha_inicio: test.inicio,
        preguntas: preguntasDe(test).map(({ explicacion: _, opciones, ...pregunta }) => ({
          ...pregunta,
          opciones: opciones.map(({ texto }) => ({ texto })),
        })),
      });
    },
    'both',
  );

  aula.content(
    'PATCH',
    'public-test/:id',
    (alumno, { params, body }) => {
      const test = testDe(alumno, params.id);
      if (!test) return refuse(404, 'test');
      // A finished test takes no more answers, so asking again for its correction gives the same
      // result as the first time.
      if (test.terminado) return refuse(409, 'terminado');
      if (!hasOnly(body, ['orden', 'respuesta_idx'])) return BAD_BODY;
      // Positions start at 1 and options at 0. Position 0 or one past the end finds no question,
      // and index 3 among three options finds no option; both end in a 400 before anything is
      // stored.
      if (!test.preguntas[body.orden - 1]?.opciones[body.respuesta_idx]) return refuse(400, 'respuesta');
      // A second answer to the same question replaces the first, so a choice can be changed until
      // the test is finished.
      test.respuestas.set(body.orden, body.respuesta_idx);
      return ok({ ok: true });
    },
    'header',
  );

  aula.content(
    'POST',
    'public-test/:id/finalizar',
    (alumno, { params, body }) => {
      const test = testDe(alumno, params.id);
      if (!test) return refuse(404, 'test');
      if (!hasOnly(body, [])) return BAD_BODY;
      const correccion = preguntasDe(test);
      // The comparison with null matters because option 0 is a real answer and would fail a plain
      // truth test. The index was checked when the answer was saved, so the option exists.
      const aciertos = correccion.filter(
        ({ opciones, respuesta_idx }) => respuesta_idx !== null && opciones[respuesta_idx]!.es_correcta,
      ).length;
      const resultado = correccion.length - aciertos <= FALLOS_PERMITIDOS ? 'apto' : 'no_apto';
      // Just the first call that finishes a test changes the student's record. Repeating it still
      // returns the correction but does not use up another attempt.
      if (!test.terminado) {
        test.terminado = true;
        const intentos = (alumno.intentos.get(test.pieza)?.intentos ?? 0) + 1;
        // Replaces the entry of the previous attempt, so the stored result is that of the latest
        // test and not the best one; the count is carried over.
        alumno.intentos.set(test.pieza, { resultado, aciertos, num_preguntas: correccion.length, intentos });
        // These marks are added on a pass and are not taken back if a later attempt fails. The
        // topic lookup must succeed here because opening the test already required one.
        if (resultado === 'apto')
          alumno.aprendido.add(`pieza/${test.pieza}`).add(`tema/${temaDePieza(test.pieza)!.id}`);
      }
      return ok({ aciertos, resultado, correccion });
    },
    'header',
  );
}

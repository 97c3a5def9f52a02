import { ok, refuse } from '../../http';
import type { DemoAlumno } from './alumnos';
import { piezaDe } from './aprende';
import { type Aula, BAD_BODY, hasOnly } from './aula';
import { IMAGENES, PREGUNTAS, TEMAS } from './banco';
import { CURSOS } from './curso';

const MODOS = ['examen_dgt', 'aleatorio', 'dificultad', 'evolucion', 'tematico', 'falladas'];

const semaforo = (pct: number | null) =>
  pct === null ? 'gris' : pct >= 90 ? 'verde' : pct >= 60 ? 'ambar' : 'rojo';

/** What the tests of a student say about one group of questions. */
function balance(alumno: DemoAlumno, ids: number[]) {
  const fallos = new Set(alumno.tests.flatMap((test) => test.fallos));
  const respondidas = ids.filter((id) => alumno.repasadas.has(id) || fallos.has(id));
  const buenas = respondidas.filter((id) => !fallos.has(id)).length;
  return {
    totalRespondidas: respondidas.length,
    totalEnBanco: ids.length,
    pctCompletado: Math.round((respondidas.length / ids.length) * 100),
    pctAciertos: respondidas.length ? Math.round((buenas / respondidas.length) * 100) : null,
  };
}

/** Generated tests: the phone plays them and hands in the whole attempt. */
export function tests(aula: Aula) {
  aula.content('GET', 'test/preguntas', (alumno, { query }) => {
    const { categoria, modo, n = '20', tema } = query;
    if (!MODOS.includes(modo ?? '') || !(Number(n) > 0)) return refuse(400, 'parametros');
    if (!alumno.acceso?.categorias.includes(Number(categoria))) return refuse(404, 'categoria');
    const fallos = new Set(alumno.tests.flatMap((test) => test.fallos));
    return ok({
      preguntas: PREGUNTAS.filter((pregunta) => !tema || pregunta.tema === Number(tema))
        .filter((pregunta) => modo !== 'falladas' || fallos.has(pregunta.id))
        .slice(0, Number(n)),
    });
  });

  aula.content('POST', 'test/finalizar', (alumno, { body }) => {
    const campos = ['client_test_uuid', 'categoria_id', 'modo', 'iniciado_at', 'finalizado_at', 'preguntas'];
    if (!hasOnly(body, [...campos, 'modo_test?', 'tema_id?'])) return BAD_BODY;
    const respuestas: { pregunta_id: number; respuesta_seleccionada: number; acierto: boolean }[] =
      body.preguntas;
    const opcion = (uno: (typeof respuestas)[number]) =>
      PREGUNTAS.find(({ id }) => id === uno.pregunta_id)?.opciones[uno.respuesta_seleccionada];
    if (respuestas.some((uno) => uno.acierto !== (opcion(uno)?.es_correcta ?? false)))
      return refuse(400, 'acierto_incoherente');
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
        fallos,
      };
      alumno.tests.unshift(test);
      alumno.juego.xpHoy += test.aciertos;
      alumno.juego.xpTotal += test.aciertos;
      if (body.modo_test === 'practica') {
        const suyos = CURSOS.flatMap((curso) => curso.temas).filter((tema) => tema.banco === body.tema_id);
        suyos.forEach((tema) => alumno.aprendido.add(`pieza/${piezaDe(tema.id, 'preguntas')}`));
      }
    }
    const { aciertos: score, total } = test;
    return ok({ score, total, aprobado: score >= total * 0.9, ya_registrado });
  });

  aula.content('GET', 'temas', (alumno, { query }) => {
    if (!alumno.acceso?.categorias.includes(Number(query.categoria))) return refuse(404, 'categoria');
    const cuantas = (tema: number) => PREGUNTAS.filter((pregunta) => pregunta.tema === tema).length;
    return ok({ temas: TEMAS.map((tema) => ({ ...tema, n_preguntas: cuantas(tema.id) })) });
  });

  aula.content('GET', 'preparacion/:categoria', (alumno, { params }) => {
    const suyos = alumno.tests.filter((test) => test.categoria === Number(params.categoria));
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
      const imagen = IMAGENES[params.nombre!];
      return imagen ? ok(imagen, { 'content-type': 'image/svg+xml' }) : refuse(404, 'imagen');
    },
    { open: true },
  );
}

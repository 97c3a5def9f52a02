/*
 * Serves the learning side of the student area: the courses, their topics with steps and material,
 * theory decks, articles and the video, and the marks for what is learned. Everything shown about
 * progress is worked out at each request from the `aprendido` set of the student, which the PUT
 * and DELETE routes change. Both ask `negativa` first, so setting and removing a mark follow the
 * same rules. Step ids are computed from the topic and turned back into it by division.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { ok, refuse } from '../../http';
import { type DemoAlumno, falladas } from './alumnos';
import { type Aula, BAD_BODY, hasOnly } from './aula';
import { PREGUNTAS } from './banco';
import { ARTICULOS, CURSOS, type DemoCurso, type DemoTema, diapositivasDe } from './curso';

const VIDEO = '../../../assets/videos/pumo_saludo.mp4';
/**
 * The position gives the last digits of a step's id: for topic 302, theory is 30201 and the
 * evaluation 30204. A change of order would give the stored "pieza/…" marks another meaning.
 */
const PASOS = ['teoria', 'preguntas', 'flashcards', 'evaluacion'];

/** The steps of a topic; their ids come from that of the topic. */
export const piezaDe = (temaId: number, tipo: string) => temaId * 100 + PASOS.indexOf(tipo) + 1;

/**
 * Undoes `piezaDe`: 30204 / 100, rounded down, is topic 302. Undefined when no course has that
 * topic.
 */
export const temaDePieza = (pieza: number) =>
  CURSOS.flatMap((curso) => curso.temas).find((tema) => tema.id === Math.floor(pieza / 100));

function temaPara(alumno: DemoAlumno, tema: DemoTema) {
  const pieza = (tipo: string, config: object) => {
    const id = piezaDe(tema.id, tipo);
    return { id, tipo, hecha: alumno.aprendido.has(`pieza/${id}`), config };
  };
  // Built ahead of the list because its id is needed to look up the last attempt. It is left out
  // when the topic has no evaluation.
  const evaluacion = pieza('evaluacion', { n: 5, tema_ids: [tema.banco] });
  return {
    id: tema.id,
    nombre: tema.nombre,
    aprendido: alumno.aprendido.has(`tema/${tema.id}`),
    tiene_evaluacion: tema.evaluacion,
    aula_tema_id: tema.banco,
    piezas: [
      pieza('teoria', { tema_kalnet_ids: tema.teoria }),
      pieza('preguntas', { n: 5, tema_ids: [tema.banco] }),
      pieza('flashcards', { tema_ids: [tema.banco] }),
      ...(tema.evaluacion
        ? [{ ...evaluacion, ultimo_test: alumno.intentos.get(evaluacion.id) ?? null }]
        : []),
    ],
    contenidos: [
      ...tema.videos.map((video) => ({ tipo: 'video', ...video })),
      ...tema.articulos.map((articulo) => ({ tipo: 'articulo', ...articulo })),
    ],
  };
}

function resumenDe(alumno: DemoAlumno, { id, nombre, categoria, temas }: DemoCurso) {
  // Counts topics marked as learned; finished steps alone do not move the figure. With just 301
  // learned out of the 8 topics of course 31, the percentage is 12.5.
  const aprendidos = temas.filter((tema) => alumno.aprendido.has(`tema/${tema.id}`)).length;
  // The first topic in course order that is not learned, even if later ones are. With all of them
  // learned, the answer carries null.
  const siguiente = temas.find((tema) => !alumno.aprendido.has(`tema/${tema.id}`));
  return {
    curso: {
      id,
      nombre,
      aula_categoria_id: categoria,
      porcentaje: (aprendidos / temas.length) * 100,
      aprendidos,
      total: temas.length,
    },
    siguiente: siguiente ? { tema_id: siguiente.id, nombre: siguiente.nombre } : null,
  };
}

function practicarDe(alumno: DemoAlumno, curso: DemoCurso) {
  // With nothing wrong, the figure is sent as null instead of "0".
  const malas = falladas(alumno).size;
  const cartas = PREGUNTAS.length - alumno.repasadas.size;
  return [
    { curso_id: curso.id, clave: 'simulacro', titulo: null, cifra: '30 preguntas' },
    { curso_id: curso.id, clave: 'falladas', titulo: null, cifra: malas ? String(malas) : null },
    { curso_id: curso.id, clave: 'repaso', titulo: null, cifra: `${cartas} cartas` },
    { curso_id: curso.id, clave: 'liga', titulo: null, cifra: null },
  ];
}

/** The courses of a student, and what of them is learned. */
export function aprende(aula: Aula) {
  // Keeps the order of `CURSOS`, not that of the student's list: [32, 31] still gives 31 first.
  const cursosDe = (alumno: DemoAlumno) => CURSOS.filter((curso) => alumno.cursos.includes(curso.id));

  aula.content('GET', 'aprende', (alumno) => {
    // A student with a reason in `vacio` gets no courses, and so nothing to practise either.
    const cursos = alumno.vacio ? [] : cursosDe(alumno);
    return ok({
      persona: { nombre: alumno.persona.nombre },
      cursos: cursos.map((curso) => {
        const { curso: datos, siguiente } = resumenDe(alumno, curso);
        return { ...datos, siguiente };
      }),
      practicar: cursos.flatMap((curso) => practicarDe(alumno, curso)),
      vacio: alumno.vacio,
    });
  });

  aula.content('GET', 'aprende/curso/:id', (alumno, { params }) => {
    // Looks among the student's own courses, so an existing course they do not have is also a 404.
    const curso = cursosDe(alumno).find((uno) => uno.id === Number(params.id));
    if (!curso) return refuse(404, 'curso');
    const temas = curso.temas.map((tema) => temaPara(alumno, tema));
    return ok({ ...resumenDe(alumno, curso), temas, practicar: practicarDe(alumno, curso) });
  });

  aula.content('GET', 'aprende/teoria/:id', (_alumno, { params }) => {
    const teoria = diapositivasDe(Number(params.id));
    return teoria ? ok(teoria) : refuse(404, 'teoria');
  });

  aula.content('GET', 'aprende/articulo/:id', (_alumno, { params }) => {
    const articulo = ARTICULOS[Number(params.id)];
    return articulo ? ok(articulo) : refuse(404, 'articulo');
  });

  // A video player brings the student token in the address and nothing else. Every video shows the mascot.
  aula.on(
    'GET',
    '/aula/aprende/video/:id',
    ({ query }) =>
      aula.tokens.has(query.token ?? '')
        ? ok(readFileSync(path.join(__dirname, VIDEO)), { 'content-type': 'video/mp4' })
        : refuse(401, 'token_aula_invalido'),
    { open: true },
  );

  /** Why a mark cannot be changed by hand, if so. */
  function negativa(alumno: DemoAlumno, tipo: string, id: number) {
    // A topic with an evaluation is closed to marks by hand in both directions. The reason tells
    // whether it has been passed or is still to be done.
    if (tipo === 'tema') {
      const tema = CURSOS.flatMap((curso) => curso.temas).find((uno) => uno.id === id);
      if (!tema) return refuse(404, 'tema');
      if (!tema.evaluacion) return null;
      return refuse(
        409,
        alumno.aprendido.has(`tema/${id}`) ? 'aprobado_por_evaluacion' : 'requiere_evaluacion',
      );
    }
    // Theory is the one step that can be marked by hand, since its id ends in 01: 30101 is
    // accepted and 30102 refused. The topic must exist as well.
    if (tipo === 'pieza') return id % 100 === 1 && temaDePieza(id) ? null : refuse(409, 'no_manual');
    return ['video', 'articulo'].includes(tipo) ? null : refuse(404, 'tipo');
  }

  aula.content('PUT', 'aprende/aprendizaje/:tipo/:id', (alumno, { params, body }) => {
    // The body must be an empty object; a missing one is refused too.
    if (!hasOnly(body, [])) return BAD_BODY;
    const no = negativa(alumno, params.tipo!, Number(params.id));
    // The mark is added just when there is no refusal. Marking twice changes nothing, as it is a
    // set.
    if (!no) alumno.aprendido.add(`${params.tipo}/${params.id}`);
    return no ?? ok({ ok: true });
  });

  aula.content('DELETE', 'aprende/aprendizaje/:tipo/:id', (alumno, { params }) => {
    const no = negativa(alumno, params.tipo!, Number(params.id));
    // Removing a mark that is not there still answers ok.
    if (!no) alumno.aprendido.delete(`${params.tipo}/${params.id}`);
    return no ?? ok({ ok: true });
  });
}

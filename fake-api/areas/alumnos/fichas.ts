/*
 * Serves the record card of a student's driving skills and takes new grades for it. The same two
 * routes are set up for each kind of id in `ANCLAS`, and both kinds lead to one set of levels per
 * person. The levels start from the demo strings and then change in memory, and the returned
 * `valoresDe` gives other areas those same live objects.
 */
import * as v from 'valibot';

import { type Call, ok, type On, refuse } from '../../http';
import type { DemoAlumno, Modelo } from '../agenda/modelo';
import { APARTADOS, CATALOGO } from './catalogo';

type Valores = Record<string, { valor: number; comentario_privado: string | null }>;

/** Each student's levels, a digit for each skill in the catalogue's order. */
const NIVELES: Record<number, string> = {
  501: '55444434323210021',
  502: '43221',
  503: '555555445444434443321',
  504: '544433222110',
  505: '55445434433222',
  507: '555555555555545554544',
};

const NOTAS: Record<number, Record<string, string>> = {
  501: { glorietas: 'Olvida el intermitente al salir. Repetir la glorieta del puerto.' },
  503: { pendiente: 'Se le cala al arrancar cuesta arriba.' },
};

/**
 * Extra members are refused, and so is 0, so a grade can be changed but not taken back.
 */
const EVALUACION = v.strictObject({
  apartado: v.string(),
  bloque: v.number(),
  valor: v.picklist([1, 2, 3, 4, 5]),
  comentario_privado: v.optional(v.nullable(v.string())),
});

const ANCLAS: Record<string, (alumno: DemoAlumno) => number[]> = {
  matricula: ({ matriculas }) => matriculas.map(({ id }) => id),
  inscripcion: ({ inscripcionId }) => [inscripcionId],
};

function demo(personaId: number): Valores {
  const valores: Valores = {};
  APARTADOS.forEach(({ slug }, i) => {
    // A missing student or a string that is too short counts as 0, which means no grade and no
    // entry. Student 502 has five digits, so only the first five skills are graded.
    const valor = Number(NIVELES[personaId]?.[i] ?? 0);
    if (valor > 0) valores[slug] = { valor, comentario_privado: NOTAS[personaId]?.[slug] ?? null };
  });
  return valores;
}

/** The DGT record cards. Any instructor reads them; only the student's own grades. Gives a student's levels. */
export function fichas(on: On, modelo: Modelo) {
  const porAlumno = new Map<number, Valores>();
  function valoresDe(personaId: number) {
    // The demo levels are built once per person; building them again would lose the grades given
    // since.
    if (!porAlumno.has(personaId)) porAlumno.set(personaId, demo(personaId));
    return porAlumno.get(personaId)!;
  }

  for (const [tipo, idsDe] of Object.entries(ANCLAS)) {
    const alumnoDe = ({ params }: Call) =>
      modelo.alumnos.find((uno) => idsDe(uno).includes(Number(params.id)));

    on('GET', `/mobile/profesor/${tipo}/:id/ficha`, (call) => {
      const alumno = alumnoDe(call);
      if (!alumno) return refuse(404, 'Ficha no encontrada');
      const puede_escribir = alumno.identidadId === call.session.identidadId;
      return ok({ catalogo: CATALOGO, valores: valoresDe(alumno.personaId), puede_escribir });
    });

    on('POST', `/mobile/profesor/${tipo}/:id/ficha-evaluar`, (call) => {
      const alumno = alumnoDe(call);
      const { body } = call;
      // With no student found the left side is `undefined`, which matches no instructor's profile,
      // so the answer is 403 where the GET gives 404.
      if (alumno?.identidadId !== call.session.identidadId) return refuse(403, 'Sin asignación activa');
      // The block must be the skill's own: `glorietas` passes with 2 and is refused with 3.
      if (
        !v.is(EVALUACION, body) ||
        !APARTADOS.some(({ slug, bloque }) => slug === body.apartado && bloque === body.bloque)
      )
        return refuse(400, 'Evaluación no válida');
      const valores = valoresDe(alumno.personaId);
      // A comment left out keeps the earlier one, while an explicit null clears it, because the
      // default applies only to `undefined`.
      const { valor, comentario_privado = valores[body.apartado]?.comentario_privado ?? null } = body;
      valores[body.apartado] = { valor, comentario_privado };
      return ok({ ok: true });
    });
  }
  return valoresDe;
}

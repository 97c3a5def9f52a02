/*
 * Decides whether a student may enter, and keeps their onboarding answers and personal data. The
 * routes use `aula.session`, so they need no student token; "acceso" is where one is handed out.
 * Changes go straight into the student's record, after the whole body has been checked.
 */
import { ok, refuse } from '../../http';
import { type Aula, BAD_BODY, hasOnly } from './aula';
import { CATEGORIAS } from './banco';

const DNI = /^([XYZ]?\d{7,8})([A-Z])$/;

function dniValido(texto: string) {
  // Spaces and hyphens are dropped first. Without a match `letra` stays undefined and the result
  // is false.
  const [, cuerpo = '', letra] = DNI.exec(texto.toUpperCase().replace(/[\s-]/g, '')) ?? [];
  // The leading X, Y or Z counts as 0, 1 or 2. "Y2345678Z" becomes 12345678, whose remainder by 23
  // is 14, and position 14 of the letters is Z, so it is valid.
  const numero = Number(cuerpo.replace('X', '0').replace('Y', '1').replace('Z', '2'));
  return letra !== undefined && 'TRWAGMYFPDXBNJZSQVHLCKE'[numero % 23] === letra;
}

/** Whether the student may enter, and what the platform knows about them. */
export function acceso(aula: Aula) {
  aula.session('GET', 'acceso', (alumno, { session }) => {
    if (!alumno.acceso) return refuse(404, 'sin_matricula');
    const { estado, motivo, categorias, ...matricula } = alumno.acceso;
    // Any other state gets neither token nor enrolment data, just the state and its reason.
    if (estado !== 'activa') return ok({ estado, motivo });
    return ok({
      estado,
      ...matricula,
      token: aula.newToken(session.userId),
      categorias: categorias.map((id) => CATEGORIAS.find((categoria) => categoria.id === id)),
    });
  });

  aula.session('GET', 'onboarding', (alumno) => ok(alumno.onboarding));
  aula.session('PUT', 'onboarding', (alumno, { body }) => {
    const respuestas = ['objetivoTipo', 'experiencia', 'metodoPreferido', 'tiempoDiario'];
    if (body?.objetivoTipo === 'fecha_examen') respuestas.push('objetivoFecha?');
    if (!hasOnly(body, body?.skip === true ? ['skip'] : respuestas)) return BAD_BODY;
    // Skipping keeps the earlier answers; otherwise the body replaces them all. Both count as
    // completed.
    alumno.onboarding = { ...(body.skip ? alumno.onboarding : body), completed: true };
    return ok({ ok: true });
  });

  aula.session('GET', 'mi-perfil', (alumno) => ok({ persona: alumno.persona }));
  aula.session('PUT', 'mi-perfil', (alumno, { body }) => {
    if (!hasOnly(body, ['nombre', 'apellidos', 'dni_nie', 'telefono', 'fecha_nacimiento?'])) return BAD_BODY;
    const faltan = ['nombre', 'apellidos', 'dni_nie', 'telefono'].filter(
      (campo) => !String(body[campo]).trim(),
    );
    if (faltan.length > 0) return refuse(400, 'campos_obligatorios', { faltan });
    if (!dniValido(body.dni_nie)) return refuse(400, 'dni_invalido');
    if (!/^\+?\d{9,13}$/.test(body.telefono.replace(/\s/g, ''))) return refuse(400, 'telefono_invalido');
    const ajeno = [...aula.alumnos.values()].some(
      (otro) => otro !== alumno && otro.persona.dni_nie === body.dni_nie,
    );
    if (ajeno) return refuse(409, 'dni_de_otra_persona');
    const { apellidos, ...persona } = body;
    // The first word is the first surname and the rest the second: "Gil de la Torre" gives "Gil"
    // and "de la Torre". A single surname leaves the second empty.
    const [apellido1, ...resto] = apellidos.trim().split(/\s+/);
    Object.assign(alumno.persona, persona, { apellido1, apellido2: resto.join(' ') });
    return ok({ ok: true });
  });
}

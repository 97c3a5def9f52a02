/*
 * Lets students open an account and then send their identity document. `entrar` serves both ways
 * of registering: it finds or creates the person in the shared `people` and opens a session. The
 * second route needs that session, since it files the pending access under its `userId`.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { aula } from '../aula';
import { alumno } from '../aula/alumnos';
import { BAD_BODY, hasOnly } from '../aula/aula';
import { identidad } from '../identidad';
import { sesion, userOf } from '../sesion';

const DEL_DOCUMENTO = [
  ...'tipo numero? nombre? apellido1? apellido2? fechaNacimiento? sexo? nacionalidad?'.split(' '),
  ...'direccion? localidad? provincia? codigoPostal?'.split(' '),
];

/** Students who sign up by themselves: an account first, then their document, which waits for the centre. */
export const registro: Area = (on, { sessions, of }) => {
  const { people } = of(sesion);
  const { alumnos } = of(aula);
  const numeros = new Set<string>();
  // The test reads the live set, so numbers sent after this set-up count as well.
  of(identidad).titulares.push((numero) => numeros.has(numero));

  // Also signs in an existing account. A null password means Google: the password check is skipped
  // for a known email, and a new account gets a random one.
  function entrar(email: string, password: string | null) {
    const known = people.find((one) => one.email === email);
    if (known && password !== null && known.password !== password)
      return refuse(401, 'credenciales_incorrectas');
    const person = known ?? {
      id: Math.max(100, ...people.map(({ id }) => id)) + 1,
      email,
      password: password ?? crypto.randomUUID(),
      name: email.split('@')[0]!,
      role: 'alumno',
      permisos: [],
      identidades: [],
      hint: 'cuenta creada desde la app',
    };
    if (!known) people.push(person);
    const tokens = sessions.open({ userId: person.id, identidadId: null });
    return ok({ ...tokens, user: userOf(person), esNuevo: !known });
  }

  on(
    'POST',
    '/mobile/auth/register',
    ({ body }) => {
      if (body?.metodo === 'google') {
        // What follows `google:` is taken as the email. Any other token leaves it undefined and
        // gets 401.
        const [, email] = /^google:(.+)$/.exec(body.idToken) ?? [];
        return email ? entrar(email, null) : refuse(401, 'token_google_invalido');
      }
      if (body?.metodo !== 'password') return refuse(400, 'metodo_invalido');
      if (!/^\S+@\S+\.\S+$/.test(body.email)) return refuse(400, 'email_invalido');
      // A missing password has no length, fails the comparison and is refused as too weak.
      return body.password?.length >= 8 ? entrar(body.email, body.password) : refuse(400, 'password_debil');
    },
    { open: true },
  );

  on('POST', '/mobile/aula/registro-datos', ({ body, session: { userId } }) => {
    if (!hasOnly(body, ['documento', 'origen', 'telefono?', 'email?'])) return BAD_BODY;
    if (!hasOnly(body.documento, DEL_DOCUMENTO)) return BAD_BODY;
    numeros.add(body.documento.numero);
    // The enrolment id comes from the user, so it stays the same if the data are sent again: user
    // 101 gets 6101.
    const acceso = { estado: 'pendiente', matriculaId: 6000 + userId, centroId: 12, categorias: [1] };
    // The spread keeps what was stored for the student and replaces only `acceso`.
    alumnos.set(userId, alumno({ ...alumnos.get(userId), acceso }));
    return ok({ ok: true });
  });
};

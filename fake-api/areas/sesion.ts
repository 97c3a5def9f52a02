/*
 * Answers sign-in by password or by Google token, session renewal, the choice of an identity, and
 * small calls of the phone such as push tokens and sync. People come from one list made when the
 * area starts, while tokens are opened and renewed by the shared sessions object. A sign-in opens
 * a session with no identity; choosing one opens another session that carries it.
 */
import { type Answer, ok, refuse } from '../http';
import { type DemoPerson, people } from '../people';
import type { Area } from '../area';
import { RETRATO } from './imagen';

/**
 * Shared by both sign-ins, so an unknown email and a wrong password give the same answer.
 */
const SIN_CREDENCIALES = () =>
  refuse(401, 'credenciales_invalidas', { message: 'El email o la contraseña no son correctos.' });

/** A person as the answers of a sign-in describe them. */
export const userOf = ({ id, email, name, role, permisos }: DemoPerson) => ({
  id,
  email,
  name,
  image: null,
  role,
  permisos,
  centroId: 12,
  centroIds: [12],
  franquiciaId: 3,
  franquiciaIds: [3],
  organizationId: 1,
});

/** Signing in, renewing a session, and the identities a person may work as. */
export const sesion: Area<{ people: DemoPerson[] }> = (on, { sessions }) => {
  const data = { people: people() };
  const signIn = (person: DemoPerson, more: object = {}): Answer =>
    ok({ ...sessions.open({ userId: person.id, identidadId: null }), user: userOf(person), ...more });

  on(
    'POST',
    '/mobile/auth/login',
    ({ body }) => {
      // A request without a body matches nobody, so body.tenantId below is read only once a body
      // is known to exist.
      const person = data.people.find((one) => one.email === body?.email && one.password === body?.password);
      return person && typeof body.tenantId === 'number' ? signIn(person) : SIN_CREDENCIALES();
    },
    { open: true },
  );

  on(
    'POST',
    '/mobile/auth/google',
    ({ body }) => {
      // The expected token is the text 'google:' followed by the person's email.
      const person = data.people.find((one) => `google:${one.email}` === body?.idToken);
      return person ? signIn(person) : SIN_CREDENCIALES();
    },
    { open: true },
  );

  on(
    'POST',
    '/mobile/auth/refresh',
    ({ body }) => {
      const tokens = sessions.renew(String(body?.refreshToken));
      return tokens ? ok(tokens) : refuse(401, 'refresh_invalido');
    },
    { open: true },
  );

  on('POST', '/mobile/auth/select-identidad', ({ body, session }) => {
    const person = data.people.find((one) => one.id === session.userId)!;
    // Runs before a session is opened, so an identity of someone else, or none at all, ends in
    // 403.
    if (!person.identidades.some((one) => one.id === body?.identidadId))
      return refuse(403, 'identidad_ajena');
    return ok({
      ...sessions.open({ userId: person.id, identidadId: body.identidadId }),
      user: userOf(person),
    });
  });

  on('GET', '/mobile/identidades/mis', ({ session }) =>
    ok({ identidades: data.people.find((one) => one.id === session.userId)?.identidades ?? [] }),
  );

  on('GET', '/mobile/auth/foto', ({ session }) =>
    data.people.find((one) => one.id === session.userId)?.conFoto
      ? ok(Buffer.from(RETRATO, 'base64'), { 'content-type': 'image/jpeg' })
      : refuse(404, 'sin_foto'),
  );
  on('POST', '/mobile/push-tokens', ({ body }) =>
    body?.token && body.platform && body.tipo ? ok({ ok: true }) : refuse(400, 'cuerpo_invalido'),
  );
  // A phone that signs out may no longer hold a session.
  on(
    'DELETE',
    '/mobile/push-tokens',
    ({ body }) => (body?.token ? ok({ ok: true }) : refuse(400, 'cuerpo_invalido')),
    {
      open: true,
    },
  );
  // Reports each pending action as processed by echoing its id: ids 7 and 8 give localId 7 and 8.
  // Without a list the answer is an empty one.
  on('POST', '/mobile/sync', ({ body }) =>
    ok({
      processedActions: (body?.pendingActions ?? []).map((action: { id: unknown }) => ({
        localId: action.id,
      })),
      serverTimestamp: new Date().toISOString(),
    }),
  );

  return data;
};

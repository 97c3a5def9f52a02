import { type Answer, type Call, type Method, type On, refuse } from '../../http';
import type { Context } from '../../area';
import type { DemoAlumno } from './alumnos';

/** Where the student token must travel; anywhere else it is refused. */
type Via = 'query' | 'header' | 'both';

type AulaHandler = (alumno: DemoAlumno, call: Call) => Answer;

/** The student area of the platform: its routes want a student token beside the session. */
export class Aula {
  /** Student tokens and whose they are. */
  readonly tokens = new Map<string, number>();
  private count = 0;

  constructor(
    readonly on: On,
    readonly context: Context,
    readonly alumnos: Map<number, DemoAlumno>,
  ) {}

  newToken(userId: number) {
    const token = `aula-${userId}-${++this.count}`;
    this.tokens.set(token, userId);
    return token;
  }

  /** A route that the session alone opens. */
  session(method: Method, path: string, handler: AulaHandler) {
    this.on(method, `/mobile/aula/${path}`, (call) => {
      const alumno = this.alumnos.get(call.session.userId);
      return alumno ? handler(alumno, call) : refuse(404, 'sin_matricula');
    });
  }

  content(method: Method, path: string, handler: AulaHandler, via: Via = 'query') {
    this.on(method, `/aula/${path}`, (call) => {
      const { query, headers, session } = call;
      const sent = [
        via === 'header' ? undefined : query.token,
        via === 'query' ? undefined : headers['x-aula-token'],
      ];
      const tokens = sent.filter((token) => token !== undefined);
      if (tokens.length !== (via === 'both' ? 2 : 1)) return refuse(401, 'falta_token_aula');
      if (tokens.some((token) => this.tokens.get(token) !== session.userId))
        return refuse(401, 'token_aula_invalido');
      return handler(this.alumnos.get(session.userId)!, call);
    });
  }
}

/** True when a body has exactly these fields, the ones ending in "?" or not. */
export function hasOnly(body: unknown, fields: string[]) {
  if (typeof body !== 'object' || body === null) return false;
  const known = fields.map((field) => field.replace('?', ''));
  const needed = fields.filter((field) => !field.endsWith('?'));
  return Object.keys(body).every((key) => known.includes(key)) && needed.every((key) => key in body);
}

export const BAD_BODY = refuse(400, 'cuerpo_invalido');

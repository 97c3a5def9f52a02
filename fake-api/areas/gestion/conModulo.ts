import type { Context } from '../../area';
import { type Answer, type Call, type Method, type On, refuse } from '../../http';
import { sesion } from '../sesion';

/** Whether the caller's permissions open a module of the office. */
export function puede({ of }: Context, call: Call, modulo: string) {
  const { role, permisos } = of(sesion).people.find(({ id }) => id === call.session.userId)!;
  return role === 'superadmin' || permisos.some((uno) => ['*', modulo].includes(uno.split('.')[0]!));
}

/** A route for those to whom a module is open. */
export const conModulo =
  (context: Context, modulo: string, handler: (call: Call) => Answer) => (call: Call) =>
    puede(context, call, modulo) ? handler(call) : refuse(403, 'Sin permiso');

/** Adds routes that all belong to one module. */
export const deModulo =
  (on: On, context: Context, modulo: string) =>
  (method: Method, pattern: string, handler: (call: Call) => Answer) =>
    on(method, pattern, conModulo(context, modulo, handler));

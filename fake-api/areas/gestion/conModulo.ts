import type { Context } from '../../area';
import { type Answer, type Call, type Method, type On, refuse } from '../../http';
import { sesion } from '../sesion';

/** A route for those whose permissions open a module of the office. */
export const conModulo =
  ({ of }: Context, modulo: string, handler: (call: Call) => Answer) =>
  (call: Call) => {
    const { role, permisos } = of(sesion).people.find(({ id }) => id === call.session.userId)!;
    const abierto =
      role === 'superadmin' || permisos.some((uno) => ['*', modulo].includes(uno.split('.')[0]!));
    return abierto ? handler(call) : refuse(403, 'Sin permiso');
  };

/** Adds routes that all belong to one module. */
export const deModulo =
  (on: On, context: Context, modulo: string) =>
  (method: Method, pattern: string, handler: (call: Call) => Answer) =>
    on(method, pattern, conModulo(context, modulo, handler));

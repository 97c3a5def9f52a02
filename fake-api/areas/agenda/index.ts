import type { Context } from '../../area';
import type { On } from '../../http';
import { cambios } from './cambios';
import { demo } from './demo';
import { estados } from './estados';
import { lectura } from './lectura';
import { solicitudes } from './solicitudes';

/** The instructors' days: their students, classes, course sessions and work events, and what they ask the office for. */
export function agenda(on: On, context: Context) {
  const modelo = demo(context.now());
  for (const resource of [lectura, estados, cambios]) resource(on, context, modelo);
  return Object.assign(modelo, solicitudes(on));
}

import type { Context } from '../../area';
import type { On } from '../../http';
import { asignados } from './asignados';
import { cambios } from './cambios';
import { demo } from './demo';
import { estados } from './estados';
import { eventos } from './eventos';
import { lectura } from './lectura';
import { reservas } from './reservas';
import { solicitudes } from './solicitudes';

/** The instructors' days: their students, classes, course sessions and work events, and what they ask the office for. */
export function agenda(on: On, context: Context) {
  const modelo = demo(context.now());
  for (const resource of [lectura, estados, cambios, asignados, reservas, eventos])
    resource(on, context, modelo);
  return Object.assign(modelo, solicitudes(on, context, modelo));
}

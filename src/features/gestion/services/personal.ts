import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Employee = v.object({
  id: read.textOr(''),
  full_name: read.orNull(read.text),
  dni: read.orNull(read.text),
  empresa_nombre: read.textOrNull,
  /** Of any host. */
  portrait_url: read.textOrNull,
  /** Null while the person is employed. Anything else, an empty text too, says that they left. */
  fecha_baja: v.optional(v.unknown(), null),
});

export type Employee = v.InferOutput<typeof Employee>;

const Plantilla = v.object({ employees: read.rows(Employee) });

export const fetchPersonal = async () => (await api.get(Plantilla, '/mobile/employees')).employees;

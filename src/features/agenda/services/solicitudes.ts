import * as v from 'valibot';

import { api } from '@/shared/api';
import { readAnswer } from '@/shared/api/readAnswer';

const Solicitudes = v.object({ solicitudes: v.nullish(v.array(v.looseObject({ id: v.number() }))) });

/** What the instructor has asked the office for: holidays, absences, events; all of it, or what is in one state. */
export async function fetchMisSolicitudes(estado?: string) {
  const answer = await api.get('/mobile/profesor/solicitudes', { params: { estado } });
  return readAnswer(Solicitudes, answer).solicitudes ?? [];
}

/*
 * Reads and writes the agenda view kept in the instructor's profile, both through `RUTA`.
 */
import { api } from '@/shared/api';
import { badAnswer } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';

import { esVistaAgenda, type VistaAgenda } from '../rules/vista';

const RUTA = '/mobile/profesor/preferencias';
const Preferencias = read.objectOrEmpty({ vista_agenda: read.textOrNull });

/** The view of the agenda that belongs to the instructor's profile. */
export async function getVistaAgenda(): Promise<VistaAgenda> {
  const { vista_agenda } = await api.get(Preferencias, RUTA);
  // A caller gets a view that `esVistaAgenda` accepts or a rejection; no default is chosen here.
  if (!esVistaAgenda(vista_agenda)) throw badAnswer('vista_agenda inválida');
  return vista_agenda;
}

export const patchVistaAgenda = async (vista_agenda: VistaAgenda) =>
  void (await api.patch(RUTA, { vista_agenda }));

import * as v from 'valibot';

import { exigirSociedad, rutaFinanzas } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';

import { Recibida } from './registros';

/** A file on the device. */
export interface FicheroCaptura {
  uri: string;
  mime: string;
  nombre: string;
}

/** The platform reads the document before it answers. */
const SIN_PRISA = { timeout: 90_000 };

const parte = ({ uri, mime, nombre }: FicheroCaptura) => ({ uri, name: nombre, type: mime });

const RespuestaSubida = v.object({ factura_id: read.id, documento: read.orNull(Recibida) });

interface Destino {
  /** The company in use, unless told. */
  empresa?: string;
  ejercicio?: number;
  /** Files it there although it is addressed to another of the user's companies. */
  forzarSociedad?: boolean;
}

export const subirRecibida = async (fichero: FicheroCaptura, destino: Destino = {}) =>
  subir(
    RespuestaSubida,
    rutaFinanzas('/recibidas'),
    {
      file: parte(fichero),
      empresa: destino.empresa ?? exigirSociedad(),
      ejercicio: destino.ejercicio,
      forzar_sociedad: destino.forzarSociedad ? '1' : null,
    },
    SIN_PRISA,
  );

/** `empresa` is the invoice's: the company in use, unless told. */
export async function adjuntarArchivo(id: number, fichero: FicheroCaptura, empresa?: string) {
  const partes = { file: parte(fichero), empresa: empresa ?? exigirSociedad() };
  await subir(rutaFinanzas(path`/recibidas/${id}/adjuntos`), partes, SIN_PRISA);
}

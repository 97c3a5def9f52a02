/*
 * Records a maintenance job of a vehicle as one form upload, with or without a photo. The date
 * goes out as given; the other texts are trimmed, and blank ones come out as undefined.
 */
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import { subir } from '@/shared/api/subir';

import { recortado } from './formularios';

export type CamposTaller = Record<'fecha' | 'taller' | 'descripcion' | 'km' | 'importe', string>;
export type MantenimientoInput = CamposTaller & { fileUri: string | null };

export async function addMantenimiento(vehiculoId: number, input: MantenimientoInput) {
  // Without a `fileUri` the file is null, and the record goes out alone.
  await subir(path`/mobile/profesor/vehiculos/${vehiculoId}/mantenimientos`, {
    fecha: input.fecha,
    taller: recortado(input.taller),
    descripcion: recortado(input.descripcion),
    km: recortado(input.km),
    importe: recortado(input.importe),
    file: input.fileUri ? fotoJpeg(input.fileUri, `taller_${vehiculoId}`) : null,
  });
}

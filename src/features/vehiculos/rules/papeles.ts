/*
 * Decides, for a vehicle's three papers, whether each can be opened, uploaded or read from a local
 * copy, and which copies should be deleted. The platform's list and the stored copies meet in
 * `estadoPapeles`, whose result `textoSubPapel` turns into the line under a button. Age is judged
 * by the same rule for showing and for purging. The caller passes the time in, and nothing here
 * deletes or downloads.
 */
import { DAY_MS } from '@/shared/format/dias';
import { textoGuardado } from '@/shared/format/textoGuardado';

import type { PapelLocal } from '../jobs/copias/store';
import type { IndicePapelesAsignados, PapelVehiculo } from '../services/papeles';

/**
 * `estadoPapeles` returns its states in this order, and `clave` must equal the platform's `tipo`
 * for a document to be found.
 */
export const PAPELES_VEHICULO = [
  { clave: 'ficha_tecnica', etiqueta: 'Ficha técnica', icono: 'description' },
  { clave: 'permiso_circulacion', etiqueta: 'Permiso de circulación', icono: 'assignment-ind' },
  { clave: 'poliza', etiqueta: 'Seguro', icono: 'verified-user' },
] as const;

export const MAX_PAGINAS_PAPEL = 20;

/** A copy serves for so long after its download. */
const DIAS_COPIA_LOCAL = 30;

/**
 * A type that is not listed here, or is null, gets the extension 'pdf'.
 */
const EXTENSIONES = new Map([
  ['image/jpeg', 'jpg'],
  ['image/jpg', 'jpg'],
  ['image/png', 'png'],
  ['image/webp', 'webp'],
  ['image/heic', 'heic'],
]);

/**
 * Keyed by `clavePapelLocal`, as in '7:poliza', so a vehicle has at most one copy of each type.
 */
type Entradas = Record<string, PapelLocal>;

export type EstadoPapel = (typeof PAPELES_VEHICULO)[number] & {
  /** It can be opened. */
  activo: boolean;
  /**
   * Null while there is no list, and also when the list has no file for this paper.
   */
  servidor: PapelVehiculo | null;
  /** The copy, when it is good to use. */
  local: PapelLocal | null;
  /**
   * Needs the platform's list as well as the upload option, so it is false without a list.
   */
  subible: boolean;
  porCompletar: boolean;
};

export const clavePapelLocal = (vehiculoId: number, tipo: string) => `${vehiculoId}:${tipo}`;

const extensionPapel = (mime: string | null) => EXTENSIONES.get(mime?.toLowerCase() ?? '') ?? 'pdf';

/**
 * An id such as '../a_b-1.x' becomes 'ab-1x', so it cannot add a folder to the path.
 */
export const nombreFicheroPapel = (tipo: string, fileId: string, mime: string | null) =>
  `${tipo}-${fileId.replace(/[^A-Za-z0-9-]/g, '')}.${extensionPapel(mime)}`;

const copiaCaducada = (copia: PapelLocal, ahora: number) =>
  ahora - copia.descargadoAt > DIAS_COPIA_LOCAL * DAY_MS;

/**
 * The stamp is compared too, because a paper can change under the same file id. Two null stamps
 * count as equal.
 */
const copiaAlDia = (copia: PapelLocal, papel: PapelVehiculo) =>
  copia.fileId === papel.file_id && copia.actualizadoAt === papel.actualizado_at;

/** With the platform's list, that decides. While there is none (null, which is not an empty one), the copies do. */
export function estadoPapeles(
  documentos: PapelVehiculo[] | null,
  entradas: Entradas,
  vehiculoId: number,
  ahora: number,
  opciones?: { subir_papeles: boolean },
): EstadoPapel[] {
  return PAPELES_VEHICULO.map((papel) => {
    const entrada = entradas[clavePapelLocal(vehiculoId, papel.clave)];
    // An expired copy is treated as absent, whether or not there is a list.
    const copia = entrada && !copiaCaducada(entrada, ahora) ? entrada : null;
    if (!documentos)
      return {
        ...papel,
        activo: copia !== null,
        servidor: null,
        local: copia,
        subible: false,
        porCompletar: false,
      };
    // Entries with an empty file id are skipped, so a later one of the same type that has a file
    // is still found.
    const servidor = documentos.find(({ tipo, file_id }) => tipo === papel.clave && file_id) ?? null;
    return {
      ...papel,
      activo: servidor !== null,
      servidor,
      local: servidor && copia && copiaAlDia(copia, servidor) ? copia : null,
      subible: opciones?.subir_papeles === true,
      porCompletar: papel.clave === 'poliza' && servidor?.estado === 'por_completar',
    };
  });
}

/** The small line below a paper's button. */
export function textoSubPapel(papel: EstadoPapel, cargando: boolean, sinConexion: boolean) {
  // `cargando` matters just for a paper that cannot be opened; one with a copy shows its state at
  // once.
  if (!papel.activo) return cargando ? '…' : papel.subible ? 'Toca para subir' : 'Sin subir';
  if (papel.porCompletar) return 'Por completar';
  return papel.local && sinConexion ? textoGuardado(papel.local.descargadoAt) : null;
}

/**
 * Finding the file id is not enough: the same id under another type means that this copy no longer
 * belongs to its paper.
 */
const sigueAsignada = (copia: PapelLocal, { vehiculos, documentos }: IndicePapelesAsignados) =>
  vehiculos.includes(copia.vehiculoId) &&
  documentos.some(
    ({ vehiculo_id, tipo, file_id }) =>
      vehiculo_id === copia.vehiculoId && tipo === copia.tipo && file_id === copia.fileId,
  );

/** The keys of the copies to delete. Without the index, only age counts. */
export const entradasAPurgar = (entradas: Entradas, indice: IndicePapelesAsignados | null, ahora: number) =>
  Object.entries(entradas)
    .filter(([, copia]) => copiaCaducada(copia, ahora) || (indice && !sigueAsignada(copia, indice)))
    .map(([clave]) => clave);

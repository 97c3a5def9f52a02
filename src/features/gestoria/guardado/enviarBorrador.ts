import { isApiError } from '@/shared/api/ApiError';
import { ArchivoPerdido } from '@/shared/api/subir';
import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { datosDe } from '../rules/borrador';
import { cuerpoCreacion, cuerpoPartes } from '../rules/cuerpos';
import { CREACION_INCIERTA } from '../rules/estadoGuardado';
import { mismaParte } from '../rules/noGuardado';
import { DOC_A_PASO, PASO_LABELS, ROLES } from '../rules/pasos';
import {
  actualizarPartesTramite,
  crearTramite,
  fetchTramiteDetalle,
  subirDocumentoTramite,
} from '../services/tramites';
import { borradoresGuardados, cambiarBorrador, cambiarGuardado, useTramiteCapturaStore } from '../store';
import type { BorradorTramite, DatosTramite, DocumentoTramite, ResultadoGuardado } from '../types';
import { FalloGuardado } from './fallos';

export type Expediente = Pick<ResultadoGuardado, 'tramiteId' | 'pasosPendientes' | 'checklist'>;

export const esDeQuienTrabaja = ownership('identity').atWork;

/** The draft as it is now: it can be edited while it is being saved. Stops a save whose owner has left. */
function vigente(clave: string) {
  const borrador = useTramiteCapturaStore.getState().getBorrador(clave);
  if (!borrador || !esDeQuienTrabaja(borrador)) throw new Error('La sesión ha cambiado');
  return borrador;
}

/** The request may have reached the platform, and nothing says what it made of it. */
const quedaEnDuda = (error: unknown) =>
  isApiError(error) && !error.sessionFailed && (error.status === null || error.status < 300);

async function crear(clave: string, confirmado: boolean) {
  if (!(await hayConexion())) throw new Error('Sin conexión');
  // Without this note on the device, the next start would send the creation again.
  cambiarGuardado(clave, { creacionEnCurso: true });
  await borradoresGuardados.saved().catch(() => {
    throw new FalloGuardado(NO_SE_PUDO_GUARDAR);
  });

  const enviado = datosDe(vigente(clave));
  const creado = await crearTramite(cuerpoCreacion(enviado, confirmado)).catch((error: unknown) => {
    throw quedaEnDuda(error) ? new FalloGuardado(CREACION_INCIERTA) : error;
  });
  cambiarGuardado(clave, {
    creacionEnCurso: undefined,
    tramiteIdCreado: creado.tramite_id,
    gestionIdCreada: creado.gestion_id,
    enviado,
  });
  // Should this fail, the device still holds the note.
  await borradoresGuardados.saved().catch(() => {});
  return creado;
}

async function enviarPartes(tramiteId: number, borrador: BorradorTramite) {
  const { clave, comprador, vendedor, guardado } = borrador;
  if (await actualizarPartesTramite(tramiteId, cuerpoPartes(borrador)))
    cambiarGuardado(clave, { enviado: { ...guardado.enviado, comprador, vendedor } });
}

/** A document that is scanned anew or dropped meanwhile is given up where it stands. */
async function subirDocumento(tramiteId: number, clave: string, documento: DocumentoTramite) {
  const sigue = () => vigente(clave).documentos.includes(documento);
  try {
    for (const pagina of documento.paginas)
      if (sigue()) await subirDocumentoTramite(tramiteId, documento.tipo, pagina);
  } catch (error) {
    if (!sigue()) return;
    if (!(error instanceof ArchivoPerdido)) throw error;
    const etiqueta = PASO_LABELS[DOC_A_PASO[documento.tipo]];
    throw new FalloGuardado(`Faltan páginas de «${etiqueta}». Vuelve a escanear el documento.`);
  }
  cambiarBorrador(clave, ({ documentos }) => ({
    documentos: documentos.map((uno) => (uno === documento ? { ...uno, subido: true } : uno)),
  }));
}

/** One attempt to save a draft. It notes in the draft what has arrived, so that the next one goes on from there. */
export async function enviarBorrador(clave: string, confirmado: boolean): Promise<Expediente> {
  const alEmpezar = vigente(clave);
  const conocido = alEmpezar.tramiteId ?? alEmpezar.guardado.tramiteIdCreado ?? null;
  const creado = conocido === null ? await crear(clave, confirmado) : null;
  const tramiteId = conocido ?? creado!.tramite_id;

  // The parties of an existing procedure go with every attempt; the others went with the creation.
  let ofrecidas: DatosTramite | undefined =
    alEmpezar.tramiteId === null ? vigente(clave).guardado.enviado : undefined;
  /** Undefined until it has been asked for after the last write. */
  let detalle: Awaited<ReturnType<typeof fetchTramiteDetalle>> | null | undefined;

  // What is entered during any request, the last one included, still goes along.
  for (;;) {
    const borrador = vigente(clave);
    const documento = borrador.documentos.find(({ subido }) => !subido);
    if (ROLES.some((rol) => !mismaParte(borrador[rol], ofrecidas?.[rol]))) {
      ofrecidas = borrador;
      detalle = undefined;
      await enviarPartes(tramiteId, borrador);
    } else if (documento) {
      detalle = undefined;
      await subirDocumento(tramiteId, clave, documento);
    } else if (detalle === undefined) detalle = await fetchTramiteDetalle(tramiteId).catch(() => null);
    else break;
  }

  const sabido = detalle ?? creado;
  return {
    tramiteId,
    pasosPendientes: sabido?.pasos_pendientes ?? null,
    checklist: sabido?.checklist ?? null,
  };
}

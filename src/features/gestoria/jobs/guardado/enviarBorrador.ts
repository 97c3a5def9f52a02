import { ArchivoPerdido } from '@/shared/api/subir';
import { hayConexion } from '@/shared/offline/hayConexion';
import { ownership } from '@/shared/offline/ownership';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { datosDe } from '../../rules/borrador';
import { cuerpoCreacion, cuerpoPartes } from '../../rules/cuerpos';
import { CREACION_INCIERTA } from '../../rules/estadoGuardado';
import { mismaParte, mismasPartes, parteActualizada } from '../../rules/noGuardado';
import { DOC_A_PASO, PASO_LABELS, ROLES } from '../../rules/pasos';
import {
  actualizarPartesTramite,
  crearTramite,
  fetchTramiteDetalle,
  subirDocumentoTramite,
  TramiteDuplicadoError,
} from '../../services/tramites';
import { borradoresGuardados, cambiarBorrador, cambiarGuardado, useTramiteCapturaStore } from '../../store';
import type { BorradorTramite, DatosTramite, DocumentoTramite, ResultadoGuardado } from '../../types';
import { esErrorDeRed, FalloGuardado, quedaEnDuda } from './fallos';

export type Expediente = Pick<ResultadoGuardado, 'tramiteId' | 'pasosPendientes' | 'checklist'>;

type Creado = Awaited<ReturnType<typeof crearTramite>>;

export const esDeQuienTrabaja = ownership('identity').atWork;

/** The draft as it is now: it can be edited while it is being saved. Stops a save whose owner has left. */
function vigente(clave: string) {
  const borrador = useTramiteCapturaStore.getState().getBorrador(clave);
  if (!borrador || !esDeQuienTrabaja(borrador)) throw new Error('La sesión ha cambiado');
  return borrador;
}

const exigirEnDispositivo = () =>
  borradoresGuardados.saved().catch(() => {
    throw new FalloGuardado(NO_SE_PUDO_GUARDAR);
  });

/** `confirmadas`: the user has seen whom these parties resemble, and goes on with them. */
async function crear(clave: string, confirmadas?: DatosTramite): Promise<Creado> {
  if (!(await hayConexion())) throw new Error('Sin conexión');
  // Without this note on the device, the next start would send the creation again.
  cambiarGuardado(clave, { creacionEnCurso: true });
  await exigirEnDispositivo();

  const enviado = datosDe(vigente(clave));
  const confirmado = confirmadas !== undefined && mismasPartes(enviado, confirmadas);
  let creado: Creado;
  try {
    creado = await crearTramite(cuerpoCreacion(enviado, confirmado));
  } catch (error) {
    // The question would be about parties that have changed since: the present ones are asked about instead.
    if (error instanceof TramiteDuplicadoError && !mismasPartes(vigente(clave), enviado))
      return crear(clave, confirmadas);
    throw quedaEnDuda(error) ? new FalloGuardado(CREACION_INCIERTA) : error;
  }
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
  const { clave } = borrador;
  const { enviado } = borrador.guardado;
  cambiarGuardado(clave, { partesEnCurso: true });
  const admitidas = await actualizarPartesTramite(tramiteId, cuerpoPartes(borrador));
  const comprador = parteActualizada(enviado?.comprador, borrador.comprador);
  const vendedor = parteActualizada(enviado?.vendedor, borrador.vendedor);
  cambiarGuardado(clave, {
    partesEnCurso: undefined,
    enviado: admitidas ? { ...enviado, comprador, vendedor } : enviado,
  });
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

async function enviar(clave: string, confirmadas?: DatosTramite): Promise<Expediente> {
  const alEmpezar = vigente(clave);
  const conocido = alEmpezar.tramiteId ?? alEmpezar.guardado.tramiteIdCreado ?? null;
  const creado = conocido === null ? await crear(clave, confirmadas) : null;
  const tramiteId = conocido ?? creado!.tramite_id;

  // The parties of an existing procedure go with every attempt; the others only if the platform may hold different ones.
  const { enviado, partesEnCurso } = vigente(clave).guardado;
  let ofrecidas: DatosTramite | undefined =
    alEmpezar.tramiteId === null && !partesEnCurso ? enviado : undefined;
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

/** One attempt to save a draft. It notes in the draft what has arrived, so that the next one goes on from there. */
export const enviarBorrador = (clave: string, confirmadas?: DatosTramite) =>
  enviar(clave, confirmadas).catch(async (error: unknown) => {
    // A network failure tells the user that the capture is safe on the device.
    if (esErrorDeRed(error)) await exigirEnDispositivo();
    throw error;
  });

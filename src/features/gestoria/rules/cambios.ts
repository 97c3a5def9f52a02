/** What the steps of a capture do to its draft. Each takes the draft as it is and gives it as it becomes. */
import { type DocumentoLeido, normalizeDocumento } from '@/features/identity-scan';

import type {
  BorradorTramite as Borrador,
  DatosVehiculo,
  EleccionParte,
  EstadoPaso,
  PaginaCapturada,
  PasoCaptura,
  Rol,
  TipoDocumentoTramite,
} from '../types';
import { estaVacio } from './borrador';
import { apellidosDeChip } from './cuerpos';
import { mismasPartes } from './noGuardado';
import { DOC_A_PASO, ordenConFotoParte, pasoFotoDe, ROLES } from './pasos';

/**
 * The position is held between 0 and orden.length. With 5 steps, 5 is the summary after the last
 * step, and an index of 7 or -2 lands on 5 or 0.
 */
export const irAPaso = (borrador: Borrador, indice: number): Borrador => ({
  ...borrador,
  pasoActual: Math.max(0, Math.min(indice, borrador.orden.length)),
});

export const mover = (borrador: Borrador, pasos: number) => irAPaso(borrador, borrador.pasoActual + pasos);

/**
 * Searches in the order of the steps, so a step left pending behind the current one is returned to
 * before any later one.
 */
function alPrimeroSinTerminar(borrador: Borrador) {
  const { orden, estados } = borrador;
  const indice = orden.findIndex((paso) => estados[paso] !== 'hecho' && estados[paso] !== 'saltado');
  // A result of -1 means every step is finished. Passed on as it is, it would be clamped to 0 and
  // reopen the first step, so it becomes the summary's position.
  return irAPaso(borrador, indice < 0 ? orden.length : indice);
}

/** A save that is running shows on the summary. */
export const retomar = (borrador: Borrador) =>
  borrador.guardado.estado === 'guardando'
    ? irAPaso(borrador, borrador.orden.length)
    : alPrimeroSinTerminar(borrador);

/**
 * Sets the state without moving. Both the draft and its states are copied, so the former draft
 * stays as it was.
 */
const conEstado = (borrador: Borrador, paso: PasoCaptura, estado: EstadoPaso): Borrador => ({
  ...borrador,
  estados: { ...borrador.estados, [paso]: estado },
});

/** Moves on only from the step that is shown. */
export const marcar = (borrador: Borrador, paso: PasoCaptura, estado: EstadoPaso) =>
  mover(conEstado(borrador, paso, estado), borrador.orden[borrador.pasoActual] === paso ? 1 : 0);

/**
 * A number that is missing on either side never counts as a different person. Two that differ only
 * in what normalizeDocumento evens out are the same.
 */
const sonDistintos = (uno?: string | null, otro?: string | null) =>
  !!uno && !!otro && normalizeDocumento(uno) !== normalizeDocumento(otro);

/** Somebody else takes the role: nothing of the former person may be filed for them, or sent to them. */
function sinLaPersona(borrador: Borrador, rol: Rol): Borrador {
  // The step `parte_` of the role is not among them: its state is kept. Those that this draft's
  // order lacks are filtered out below and get no state.
  const suyos: PasoCaptura[] = [`nfc_${rol}`, pasoFotoDe(rol), `telefono_${rol}`];
  const documentos = borrador.documentos.filter(({ tipo }) => tipo !== `dni_${rol}`);
  return suyos
    .filter((paso) => borrador.orden.includes(paso))
    .reduce((hecho, paso) => conEstado(hecho, paso, 'pendiente'), { ...borrador, [rol]: {}, documentos });
}

export function confirmarNfc(antes: Borrador, rol: Rol, lectura: DocumentoLeido) {
  // Must come before the merge: the fallbacks to `suya` below would otherwise carry the former
  // person's phone or surnames over to the holder of the new chip.
  const borrador = sonDistintos(antes[rol].dni, lectura.numero) ? sinLaPersona(antes, rol) : antes;
  // A copy, so that deleting the photo leaves the caller's reading whole while the draft stores
  // only the text.
  const datosChip = { ...lectura };
  delete datosChip.fotoBase64;
  delete datosChip.fotoMimeType;
  const suya = borrador[rol];
  const parte = {
    ...suya,
    datosChip,
    nombre: lectura.nombre || suya.nombre,
    apellidos: apellidosDeChip(lectura) || suya.apellidos,
    dni: lectura.numero || suya.dni,
    telefono: lectura.telefono || suya.telefono,
  };
  return marcar({ ...borrador, [rol]: parte }, `nfc_${rol}`, 'hecho');
}

export function elegirParte(antes: Borrador, rol: Rol, eleccion: EleccionParte) {
  const { personaId, nombre, dni, telefono, tieneDni } = eleccion;
  // A party without a personaId takes the chosen one in this comparison, so only the chip's number
  // can then tell them apart. A held 7 against a chosen 9, or against none, is another person.
  const esOtra =
    (antes[rol].personaId ?? personaId) !== personaId || sonDistintos(antes[rol].datosChip?.numero, dni);
  const borrador = esOtra ? sinLaPersona(antes, rol) : antes;
  const foto = pasoFotoDe(rol);
  // Read after the reset above: a photo already taken of the same person still counts as done.
  const sinDni = borrador.estados[foto] === 'hecho' ? 'hecho' : 'pendiente';

  // The order is replaced here, so the old index may point at another step. The position is
  // therefore searched anew instead of moved by one.
  return alPrimeroSinTerminar({
    ...borrador,
    orden: ordenConFotoParte(borrador.orden, rol, !tieneDni),
    estados: { ...borrador.estados, [foto]: tieneDni ? 'saltado' : sinDni, [`parte_${rol}`]: 'hecho' },
    [rol]: {
      ...borrador[rol],
      personaId,
      nombre,
      apellidos: undefined,
      dni: dni || undefined,
      telefono: telefono || borrador[rol].telefono,
    },
  });
}

export function registrarDocumento(
  borrador: Borrador,
  tipo: TipoDocumentoTramite,
  paginas: PaginaCapturada[],
) {
  // No pages leave the draft untouched and its step unmarked.
  if (paginas.length === 0) return borrador;
  // A draft holds one document of each type. Capturing it again replaces the earlier one and
  // starts as not uploaded.
  const otros = borrador.documentos.filter((documento) => documento.tipo !== tipo);
  const documentos = [...otros, { tipo, paginas, subido: false }];
  const contratoAccion = tipo === 'contrato' ? 'escaneado' : borrador.contratoAccion;
  return marcar({ ...borrador, documentos, contratoAccion }, DOC_A_PASO[tipo], 'hecho');
}

export const elegirFirmaWhatsapp = (borrador: Borrador, firmaRoles: Rol[]) =>
  marcar({ ...borrador, contratoAccion: 'firma_whatsapp', firmaRoles }, 'contrato', 'hecho');

/** One screen asks for both phones, so it passes both steps. */
export function guardarTelefonos(antes: Borrador, telefonos: Partial<Record<Rol, string>>) {
  let borrador = antes;
  for (const rol of ROLES) {
    const telefono = telefonos[rol];
    // An absent role is left alone, whereas an empty text is stored and marks the step as skipped.
    if (telefono === undefined) continue;
    borrador = { ...borrador, [rol]: { ...borrador[rol], telefono } };
    borrador = conEstado(borrador, `telefono_${rol}`, telefono ? 'hecho' : 'saltado');
  }
  // Stops at the first step that is not a phone. On the summary the lookup gives undefined, which
  // ends the loop too.
  while (borrador.orden[borrador.pasoActual]?.startsWith('telefono_')) borrador = mover(borrador, 1);
  return borrador;
}

export function guardarDatosVehiculo(borrador: Borrador, datos: DatosVehiculo) {
  // Empty texts become undefined, but kilometres and price pass unchanged, so a 0 is kept.
  const vehiculo = {
    matricula: datos.matricula || undefined,
    marca: datos.marca || undefined,
    bastidor: datos.bastidor || undefined,
    kilometros: datos.kilometros,
    precio: datos.precio,
  };
  return marcar({ ...borrador, ...vehiculo }, 'datos_vehiculo', estaVacio(vehiculo) ? 'saltado' : 'hecho');
}

/** The question about duplicates holds for the parties that it was asked about: a change of either takes it away. */
export function sinPreguntaVieja(antes: Borrador, cambio: Partial<Borrador>): Partial<Borrador> {
  const { guardado } = antes;
  if (guardado.estado !== 'confirmar_duplicados' || mismasPartes(antes, { ...antes, ...cambio }))
    return cambio;
  // Written after `cambio`, so it also replaces a `guardado` that the change brings.
  return { ...cambio, guardado: { ...guardado, estado: 'borrador', duplicados: undefined } };
}

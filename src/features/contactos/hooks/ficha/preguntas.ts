/*
 * Words the questions that a scan puts to the user, each as a sheet shown by `pedirOpcion`. The
 * choice of document gives back the chosen key, or null. The others offer a single option and come
 * down to a yes or no through `acepta`, so an answer of null counts as a no.
 */
import { MENSAJE_SIN_DNI } from '@/features/identity-scan';
import { pedirOpcion } from '@/shared/ui/feedback/pedirOpcion';

/**
 * The options of `preguntarDocumento` must use these same words as keys: its answer is cast to
 * this type and not checked when it runs.
 */
export type TipoEscaneo = 'DNI' | 'PERMISO_CONDUCIR';

/** The document's word in titles and texts. */
export const PALABRA: Record<TipoEscaneo, string> = { DNI: 'DNI', PERMISO_CONDUCIR: 'permiso de conducir' };

export const preguntarDocumento = () =>
  pedirOpcion({
    titulo: '¿Qué documento?',
    texto: 'Elige el documento a escanear.',
    opciones: [
      { key: 'DNI', label: 'DNI / NIE', sub: 'Documento de identidad, 2 caras', icon: 'credit-card' },
      { key: 'PERMISO_CONDUCIR', label: 'Permiso de conducir', sub: '2 caras', icon: 'truck' },
    ],
  }) as Promise<TipoEscaneo | null>;

/** Asks with a sheet of one option: whether that was chosen. */
const acepta = async (pedido: Parameters<typeof pedirOpcion>[0]) => (await pedirOpcion(pedido)) !== null;

export const ofrecerChip = () =>
  acepta({
    titulo: 'Sin DNI',
    texto: MENSAJE_SIN_DNI,
    opciones: [{ key: 'chip', label: 'Leer chip', sub: 'El DNI leído pasa a la ficha', icon: 'wifi' }],
  });

export const ofrecerAjustesNfc = () =>
  acepta({
    titulo: 'NFC apagado',
    texto: 'Para leer el chip del DNI hay que encender el NFC del teléfono.',
    opciones: [{ key: 'ajustes', label: 'Abrir ajustes de NFC', icon: 'settings' }],
    cancelar: 'Elegir otra forma',
  });

export const ofrecerFotos = () =>
  acepta({
    titulo: '¿Hacer también las fotos de las caras?',
    texto: 'El chip no trae las imágenes del DNI.',
    opciones: [{ key: 'si', label: 'Hacer las fotos', sub: 'Anverso y reverso', icon: 'camera' }],
    cancelar: 'Ahora no',
  });

/**
 * `palabra` goes into the sentence as it comes: 'DNI' gives "Este DNI ya tiene caras escaneadas".
 * A yes covers both faces, never one alone.
 */
export const confirmarReemplazo = (palabra: string) =>
  acepta({
    titulo: 'Documento ya escaneado',
    texto: `Este ${palabra} ya tiene caras escaneadas. ¿Reemplazar AMBAS caras?`,
    opciones: [{ key: 'reemplazar', label: 'Reemplazar las dos caras', icon: 'refresh-cw', tono: 'peligro' }],
  });

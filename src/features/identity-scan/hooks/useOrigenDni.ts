/*
 * Offers the places a document's faces can come from, opens the chosen one and returns files ready
 * to upload, or null. Asking and opening are separate steps that elegir joins; a screen may also
 * take them one by one. The copies made on the way are registered in one store of temporaries,
 * shared with the scanner hook, so that dropping them covers both. Opening through desde allows
 * one source at a time and turns failures into a toast; camara called directly does neither.
 */
import { useRef, useState } from 'react';
import { Platform } from 'react-native';

import { fotoJpeg } from '@/shared/api/fotoJpeg';
import type { ArchivoSubida } from '@/shared/api/subir';
import { capitalizeFirst } from '@/shared/format/texto';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import type { Photo } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { avisar } from '@/shared/ui/feedback/avisar';
import { pedirOpcion } from '@/shared/ui/feedback/pedirOpcion';
import { showToast } from '@/shared/ui/feedback/showToast';
import type { OpcionHoja } from '@/shared/ui/feedback/useHojaStore';

import { type OrigenCaras, opcionesOrigen } from '../rules/carasDocumento';
import { TEXTO_CARA } from '../rules/textosCaras';
import { galeria, hayPdfEnBinario, pdf, reducir } from '../jobs/archivosDni';
import type { CaraDocumento } from '../types';
import { useCamaraTarjeta } from './useCamaraTarjeta';
import { useEscaneo } from './useEscaneoContacto';
import { useTemporales } from './useTemporales';

/** One picture of both faces, or one of each, front first; null when the person left or a file was refused. */
type Caras = ArchivoSubida[] | null;

/**
 * Wording only: which sources are offered is decided by opcionesOrigen.
 */
const OPCIONES: Record<OrigenCaras, Omit<OpcionHoja, 'key'>> = {
  chip: { label: 'Leer chip', sub: 'Acerca el DNI al móvil: datos verificados y foto', icon: 'wifi' },
  camara: { label: 'Cámara', sub: 'Dos fotos: anverso y reverso', icon: 'camera' },
  galeria: { label: 'Desde galería', sub: 'Una imagen con las dos caras o dos sueltas', icon: 'image' },
  pdf: { label: 'Desde archivos', sub: 'Imagen o PDF: Descargas, WhatsApp, Drive…', icon: 'folder' },
  archivos: { label: 'Desde archivos', sub: 'Descargas, WhatsApp, Drive…', icon: 'folder' },
};

interface OpcionesOrigen {
  /** Takes the faces with the card camera, whose element the screen places; the document scanner when left out. */
  camaraTarjeta?: boolean;
}

/** Gets the faces of an identity document from wherever the person has them. Sends nothing. */
export function useOrigenDni({ camaraTarjeta = false }: OpcionesOrigen = {}) {
  const temporales = useTemporales();
  const escaneo = useEscaneo(temporales, (mensaje) => showToast(mensaje, 'error', 'DNI'));
  const tarjeta = useCamaraTarjeta();
  const estaDelante = useEstaDelante();
  // A ref, since a second tap can come before the render that shows `ocupado`.
  const abriendo = useRef(false);
  const [ocupado, setOcupado] = useState(false);
  const guardar = (...uris: string[]) => temporales.guardar(...uris);

  async function preguntarOrigen(
    etiqueta: string,
    { tipo = 'DNI', chip = false }: { tipo?: string; chip?: boolean } = {},
  ): Promise<OrigenCaras | null> {
    const claves = opcionesOrigen({
      tipo,
      nfcSoportado: chip,
      pdfEnBinario: hayPdfEnBinario(),
      android: Platform.OS === 'android',
    });
    const opciones = claves.map((key) => ({ key, ...OPCIONES[key] }));
    return (await pedirOpcion({
      titulo: `${capitalizeFirst(etiqueta)}: ¿de dónde?`,
      opciones,
    })) as OrigenCaras | null;
  }

  async function capturarConEscaner(etiqueta: string): Promise<Caras> {
    // Both faces are gathered here because the scanner hook keeps only the pages of its latest
    // capture.
    const caras: ArchivoSubida[] = [];
    for (const cara of ['anverso', 'reverso'] as const) {
      const icon = cara === 'anverso' ? 'user' : 'rotate-cw';
      if (estaDelante()) await avisar({ titulo: `Escanear ${etiqueta}`, texto: TEXTO_CARA[cara], icon });
      // Asked again after the notice, as the person may have left the screen while it was open.
      if (!estaDelante()) return null;
      const [pagina] = await escaneo.capturar(1);
      // An empty capture means cancelled or failed. A failure has already been shown by the
      // scanner hook's callback, so one missing face simply gives up the whole document.
      if (!pagina) return null;
      caras.push(pagina);
    }
    return caras;
  }

  async function prepararFotoCamara({ uri, width, height }: Photo, cara: CaraDocumento) {
    const reducida = await reducir(uri, width, height);
    // When the picture comes back under the same uri there is no new copy: the original was
    // registered as it was taken.
    if (reducida !== uri) guardar(reducida);
    return fotoJpeg(reducida, `dni_${cara}`);
  }

  async function camara(etiqueta: string): Promise<Caras> {
    if (!camaraTarjeta) return capturarConEscaner(etiqueta);
    const fotos: [Photo, CaraDocumento][] = [];
    for (const cara of ['anverso', 'reverso'] as const) {
      const foto = await tarjeta.capturar(cara, etiqueta);
      // Null means the person left, and `foto &&` passes it on. 'no_disponible' moves to the
      // document scanner, which starts over: if the front was taken and the camera then fails for
      // the back, the front photo is deleted and both faces are scanned.
      if (!foto || foto === 'no_disponible') {
        deleteTemporary(...fotos.map(([{ uri }]) => uri));
        return foto && capturarConEscaner(etiqueta);
      }
      guardar(foto.uri);
      fotos.push([foto, cara]);
    }
    const caras: ArchivoSubida[] = [];
    // Done once both photos exist, so the camera for the back does not wait for the front to be
    // reduced. Going one by one keeps the front first.
    for (const [foto, cara] of fotos) caras.push(await prepararFotoCamara(foto, cara));
    return caras;
  }

  // Whatever is not the camera, the gallery or the files ends in the PDF picker, so 'chip' has to
  // be dealt with before this call, as elegir does.
  function abrir(origen: OrigenCaras, etiqueta: string): Promise<Caras> {
    if (origen === 'camara') return camara(etiqueta);
    if (origen === 'galeria' || origen === 'archivos') return galeria(guardar, origen === 'archivos');
    return pdf(guardar);
  }

  async function desde(origen: OrigenCaras, etiqueta: string): Promise<Caras> {
    // Null also answers a call made while another source is open, or from a screen that is no
    // longer in front.
    if (abriendo.current || !estaDelante()) return null;
    abriendo.current = true;
    setOcupado(true);
    let caras: Caras = null;
    try {
      caras = await abrir(origen, etiqueta);
    } catch (fallo) {
      const mensaje = fallo instanceof Error ? fallo.message : '';
      // A picker may report leaving as an error: a message such as "User cancelled" matches and
      // stays silent, while other failures show their message or the general one.
      if (!/cancel/i.test(mensaje)) showToast(mensaje || 'No se pudo abrir el origen', 'error', 'DNI');
    }
    // Reached after success and failure alike, because the catch above does not throw again;
    // otherwise later calls would be refused.
    abriendo.current = false;
    setOcupado(false);
    return caras;
  }

  async function elegir(etiqueta: string, { soloCamara = false } = {}): Promise<Caras> {
    // With `soloCamara` the question is skipped. Closing the question without a choice gives null,
    // and so does the chip, which yields no picture files here.
    const origen = soloCamara ? 'camara' : await preguntarOrigen(etiqueta);
    return origen && origen !== 'chip' ? desde(origen, etiqueta) : null;
  }

  return {
    preguntarOrigen,
    desde,
    elegir,
    camara,
    /** Deletes every copy that has been made so far. It happens by itself when the screen has gone. */
    descartar: escaneo.descartar,
    /** The same, for a screen that shows the scanner's last error: that stays. */
    borrarCopias: () => temporales.borrar(),
    /** Keeps the copies while they are being sent, whatever becomes of the screen. */
    mientrasSeEnvian: <T>(envio: () => Promise<T>) => temporales.mientras(envio),
    ocupado,
    escaneo,
    camaraElemento: camaraTarjeta ? tarjeta.elemento : null,
  };
}

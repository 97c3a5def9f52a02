import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type DocumentoLeido, geocodeCodigoPostal, reducir } from '@/features/identity-scan';
import { isoDe } from '@/shared/format/calendario';
import type { PickedImage } from '@/shared/native-safe/file-picker';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { useAuthStore } from '@/shared/session/useAuthStore';

import {
  alAbrir,
  alCambiar,
  alLeerChip,
  alRevisar,
  alSubirFoto,
  anotarRevision,
  CAPTURA_NUEVA,
  type Captura,
  cuerpoRecepcion,
} from '../rules/captura';
import { chipADatos, falta } from '../rules/datos';
import { tokenValido } from '../rules/enlace';
import { avisoError, trasError } from '../rules/errores';
import {
  aceptarConsentimiento,
  enviarRecepcion,
  fetchContexto,
  interpretarError,
  subirFoto,
} from '../services/capturaService';
import type { Cara, ContextoCaptura, DatosCaptura } from '../types';

const RECHAZO_FOTO: Record<number, string | undefined> = {
  400: 'La imagen no vale: usa una foto hecha con la cámara.',
  422: 'No se leen bien los datos. Repite la foto con más luz y sin reflejos.',
};

const terminada = ({ paso }: Captura) => paso === 'enviado' || paso === 'cerrada';

/** One capture from its link to the office. A new link needs a new instance. */
export function useCaptura(token: string) {
  const [captura, setCaptura] = useState<Captura>(() =>
    tokenValido(token) ? CAPTURA_NUEVA : { ...CAPTURA_NUEVA, paso: 'cerrada' },
  );
  const [intento, setIntento] = useState(1);
  const quizaEntregada = useRef(false);

  /** An answer that comes after the end changes nothing. */
  const cambiar = (paso: (antes: Captura) => Captura) =>
    setCaptura((antes) => (terminada(antes) ? antes : anotarRevision(paso(antes))));
  const poner = (cambio: Partial<Captura>) => cambiar((antes) => ({ ...antes, aviso: null, ...cambio }));
  const tratarError = (error: unknown, porDefecto: string) =>
    cambiar((antes) => trasError(antes, interpretarError(error), porDefecto));

  const alContexto = useEffectEvent((contexto: ContextoCaptura) =>
    cambiar((antes) => alAbrir(antes, contexto)),
  );
  const alNoAbrir = useEffectEvent((error: unknown) =>
    tratarError(error, 'No se ha podido abrir la captura.'),
  );
  useEffect(() => {
    if (tokenValido(token)) fetchContexto(token, { abrir: true }).then(alContexto, alNoAbrir);
  }, [token, intento]);

  function reabrir() {
    setCaptura(CAPTURA_NUEVA);
    setIntento(intento + 1);
  }

  /** Sends something on which the capture waits, once at a time. */
  async function mandar(peticion: () => Promise<void>, despues: Partial<Captura>, porDefecto: string) {
    if (captura.ocupado) return;
    poner({ ocupado: true });
    try {
      await peticion();
      poner({ ...despues, ocupado: false });
    } catch (error) {
      tratarError(error, porDefecto);
      cambiar((antes) => ({ ...antes, ocupado: false }));
    }
  }

  async function aceptar() {
    const version = captura.contexto?.consentimiento.version;
    if (version === undefined) return;
    await mandar(
      () => aceptarConsentimiento(token, version),
      { paso: 'chip' },
      'No se ha podido guardar tu respuesta.',
    );
  }

  /** On a slow line the data often arrive and only the answer is lost: the next try then finds the capture complete. */
  async function entregar() {
    try {
      await enviarRecepcion(token, cuerpoRecepcion(captura));
    } catch (error) {
      const { status, mensaje } = interpretarError(error);
      if (quizaEntregada.current && status === 410 && mensaje === 'completada') return;
      if (status === null || status >= 500) quizaEntregada.current = true;
      throw error;
    }
  }

  async function enviar() {
    await mandar(entregar, { paso: 'enviado', fotoChip: null }, 'No se han podido enviar los datos.');
  }

  async function buscarCodigoPostal(leido: DocumentoLeido) {
    const { domicilio_linea, municipio, provincia, cp } = chipADatos(leido);
    // Only the office's own people may ask for postcodes.
    if (!domicilio_linea || cp || !useAuthStore.getState().accessToken) return;
    const hallado = await geocodeCodigoPostal({
      direccion: domicilio_linea,
      localidad: municipio ?? undefined,
      provincia: provincia ?? undefined,
    });
    if (hallado) cambiar((antes) => (falta(antes.datos.cp) ? alCambiar(antes, { cp: hallado }) : antes));
  }

  function chipLeido(leido: DocumentoLeido) {
    // The face goes to the office out of memory: its file has served.
    deleteTemporary(leido.fotoUri);
    cambiar((antes) => alLeerChip(antes, leido));
    void buscarCodigoPostal(leido);
  }

  /** Gives whether the office has taken the photo. */
  async function fotoHecha(cara: Cara, { uri, width, height }: PickedImage): Promise<boolean> {
    poner({ subiendo: cara, revisada: false });
    // On a slow line a whole photo would run out of time.
    const ligera = await reducir(uri, width, height);
    let recibida = false;
    try {
      const respuesta = await subirFoto(token, cara, ligera);
      cambiar((antes) => alSubirFoto(antes, cara, respuesta));
      recibida = true;
    } catch (error) {
      const rechazo = RECHAZO_FOTO[interpretarError(error).status ?? 0];
      // Whoever went on without the photo is not sent back to it.
      if (rechazo)
        cambiar((antes) => (antes.paso === 'fotos' ? { ...antes, aviso: avisoError(rechazo) } : antes));
      else tratarError(error, 'No se ha podido subir la foto.');
    }
    if (ligera !== uri) deleteTemporary(ligera);
    cambiar((antes) => ({ ...antes, subiendo: null }));
    return recibida;
  }

  return {
    captura,
    reabrir,
    aceptar,
    chipLeido,
    fotoHecha,
    irAFotos: () => poner({ paso: 'fotos' }),
    irAlChip: () => poner({ paso: 'chip' }),
    irARevision: () => poner({ paso: 'revision' }),
    volverARevisar: () => cambiar((antes) => ({ ...antes, paso: 'revision' })),
    /** Photos of which the office holds the front vouch for the data, whoever completes them. */
    teclear: () =>
      cambiar((antes) => ({
        ...antes,
        aviso: null,
        paso: 'revision',
        garantia: antes.paso === 'fotos' && antes.fotos.anverso ? antes.garantia : 'tecleado',
      })),
    cambiar: (cambio: Partial<DatosCaptura>) => cambiar((antes) => alCambiar(antes, cambio)),
    revisionHecha: () => cambiar((antes) => alRevisar(antes, isoDe(new Date()))),
    enviar,
  };
}

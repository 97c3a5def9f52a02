import { enTabla } from '@/shared/format/tabla';

import type { AvisoCaptura } from '../types';
import { esDeContacto, faltasSinCampo } from './camposRevision';
import type { Captura } from './captura';

/** A failed request as a capture sees it. */
export interface ErrorCaptura {
  status: number | null;
  codigo: string;
  /** The fields that the server did not take. */
  campos: string[];
  mensaje: string | null;
  /** Nobody answered. */
  sinRed: boolean;
}

export const ENLACE_NO_VALIDO = 'El enlace no es válido.';

/** For a link that is no longer open: its state, which the platform sends in place of a sentence. */
const FIN_DEL_ENLACE = {
  completada: 'Estos datos ya se enviaron. No hace falta que hagas nada más.',
  caducada: 'El enlace ha caducado. Pide uno nuevo a la oficina.',
};

export const avisoError = (texto: string): AvisoCaptura => ({ tipo: 'error', texto });

export const FALTAN_DATOS = 'Faltan datos: revisa los campos marcados.';
export const DATO_NO_VALIDO = 'Algún dato no es válido: revisa los campos marcados.';

const cerrar = (captura: Captura, motivoCierre: string, reintentable = false): Captura => ({
  ...captura,
  paso: 'cerrada',
  motivoCierre,
  reintentable,
});

function conCamposMarcados(captura: Captura, { codigo, campos }: ErrorCaptura): Captura {
  const enContacto = campos.length > 0 && campos.every(esDeContacto);
  const sinCampo = faltasSinCampo(campos, captura.datos, enContacto);
  const texto = codigo === 'DATOS_INCOMPLETOS' ? FALTAN_DATOS : DATO_NO_VALIDO;
  return {
    ...captura,
    paso: enContacto ? 'contacto' : 'revision',
    camposError: campos,
    aviso: avisoError(sinCampo.length > 0 ? `${texto} También: ${sinCampo.join(', ')}.` : texto),
  };
}

/** Whether the same request may do better later: nobody answered, or nothing that the platform would say. */
const pasajero = (status: number | null) =>
  status === null || status === 429 || status < 400 || status >= 500;

/** What becomes of a capture when a request has failed. Nothing that was gathered is lost. */
export function trasError(captura: Captura, error: ErrorCaptura, porDefecto: string): Captura {
  const { status, codigo, mensaje, sinRed } = error;
  const avisar = (texto: string, cambio: Partial<Captura> = {}): Captura =>
    // Before the capture has opened there is no step that could show a notice.
    captura.paso === 'cargando'
      ? cerrar(captura, texto, pasajero(status))
      : { ...captura, ...cambio, aviso: avisoError(texto) };

  if (sinRed) return avisar('Sin conexión. Comprueba la red e inténtalo otra vez.');
  if (status === 404) return cerrar(captura, ENLACE_NO_VALIDO);
  if (status === 410)
    return cerrar(captura, enTabla(FIN_DEL_ENLACE, mensaje) ?? 'Este enlace ya no está activo.');
  if (status === 429) return avisar('Demasiados intentos seguidos. Espera un momento y vuelve a probar.');
  if (status === 409 && codigo === 'SIN_CONSENTIMIENTO')
    return avisar('Antes hay que aceptar la información sobre tus datos.', { paso: 'consentimiento' });
  if (status === 409 && codigo === 'SIN_FOTOS')
    return avisar('Falta la foto de la cara delantera de tu DNI.', {
      paso: 'fotos',
      fotos: { ...captura.fotos, anverso: false },
    });
  if (status === 422 && captura.paso !== 'cargando') return conCamposMarcados(captura, error);
  return avisar(mensaje ?? porDefecto);
}

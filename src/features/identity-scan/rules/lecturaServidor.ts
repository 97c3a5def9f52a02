/*
 * Turns the server's untyped answers into what the app works with: a record from a photo, a record
 * from a digital-ID QR, or the reason and message of a failed QR reading. All three read their
 * fields through one guard that takes anything but a string for an empty text. Optional fields
 * that end up empty are dropped, while number, given name and first surname stay even when empty.
 * The number's control letter is not tested here.
 */
import { enTabla } from '@/shared/format/tabla';

import type { DocumentoLeido, TipoDocumento } from '../types';

type Respuesta = Record<string, unknown>;

/**
 * Bound to one answer first, then asked by field name. A number such as 7 is dropped, not
 * converted to text.
 */
const textos = (respuesta: Respuesta) => (campo: string) =>
  typeof respuesta[campo] === 'string' ? respuesta[campo] : '';

/**
 * Object.fromEntries forgets which keys went in, hence the cast.
 */
const conValor = (campos: Partial<Record<keyof DocumentoLeido, string>>) =>
  Object.fromEntries(Object.entries(campos).filter(([, valor]) => valor !== '')) as Partial<DocumentoLeido>;

const sexoDe = (texto: string) => (texto === 'M' || texto === 'F' ? texto : '');

/** What the server read in the photo of a document. */
export function documentoDeFoto(extraido: Respuesta, fotoUri: string): DocumentoLeido {
  const texto = textos(extraido);
  // Spaces must go before the type is told, since that test wants a digit right after the letter:
  // 'y 1234567 x' becomes 'Y1234567X', an NIE. Hyphens stay.
  const numero = texto('documento_numero').toUpperCase().replace(/\s/g, '');
  return {
    tipo: /^[XYZ]\d/.test(numero) ? 'NIE' : 'DNI',
    numero,
    nombre: texto('nombre'),
    apellido1: texto('apellido1'),
    ...conValor({
      apellido2: texto('apellido2'),
      fechaNacimiento: texto('fecha_nacimiento'),
      fechaCaducidad: texto('fecha_caducidad'),
      sexo: sexoDe(texto('sexo')),
      nacionalidad: texto('nacionalidad'),
      direccion: texto('domicilio'),
    }),
    fotoUri,
  };
}

/** What the server decoded from a digital-ID QR. */
export function documentoDeMidni(documento: Respuesta): DocumentoLeido {
  // Unlike the photo's record, type, number and sex are taken as they come.
  const texto = textos(documento);
  return {
    tipo: texto('tipo') as TipoDocumento,
    numero: texto('numero'),
    nombre: texto('nombre'),
    apellido1: texto('apellido1'),
    ...conValor({
      apellido2: texto('apellido2'),
      fechaNacimiento: texto('fechaNacimiento'),
      fechaCaducidad: texto('fechaCaducidad'),
      sexo: texto('sexo'),
      nacionalidad: texto('nacionalidad'),
      direccion: texto('direccion'),
      codigoPostal: texto('codigoPostal'),
      localidad: texto('localidad'),
      provincia: texto('provincia'),
      fotoBase64: texto('fotoBase64'),
      fotoMimeType: texto('fotoBase64') && 'image/jpeg',
    }),
  };
}

/** For the digital-ID QR, when the platform says why it did not take one. */
const TEXTO_MOTIVO = {
  qr_no_detectado: 'No se detectó ningún QR. Acerca la cámara y reintenta.',
  estructura_invalida: 'El QR no es un DNI digital válido.',
  nivel_insuficiente: 'Este QR solo comparte la edad. Pide al alumno DNI completo o simple.',
  qr_caducado: 'El QR ha caducado. Pide al alumno que genere uno nuevo en MiDNI.',
  firma_invalida: 'La firma del QR no es válida (datos no auténticos).',
  verificacion_no_disponible: 'No se pudo verificar la firma ahora mismo; revisa los datos.',
};

/** Why a digital-ID QR was not read, from what the server answered, if it did. */
export function falloMidni(respuesta: Respuesta) {
  const texto = textos(respuesta);
  // An empty reason has to become null here, so that the server's error text gets its turn below.
  const motivo = texto('motivo') || null;
  return {
    motivo,
    error: motivo
      ? (enTabla(TEXTO_MOTIVO, motivo) ?? 'QR no válido.')
      : texto('error') || 'Error de conexión al verificar el QR.',
  };
}

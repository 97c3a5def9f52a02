/*
 * Checks how the server's loosely typed answers become records, and how a failed QR answer becomes
 * a reason and a message.
 */
import { documentoDeFoto, documentoDeMidni, falloMidni } from './lecturaServidor';

it('leaves out what the server found empty, or not to be a text', () => {
  // The first surname is a required field, so its null turns into an empty text; the empty
  // surname, the X and the 7 lose their keys instead.
  const extraido = {
    documento_numero: 'y 1234567 x',
    nombre: 'PABLO',
    apellido1: null,
    apellido2: '',
    sexo: 'X',
    domicilio: 7,
    fecha_nacimiento: '1992-11-30',
  };
  expect(documentoDeFoto(extraido, 'file:///foto.jpg')).toEqual({
    tipo: 'NIE',
    numero: 'Y1234567X',
    nombre: 'PABLO',
    apellido1: '',
    fechaNacimiento: '1992-11-30',
    fotoUri: 'file:///foto.jpg',
  });
});

it('takes a digital ID as it comes, with the kind of its photo', () => {
  const documento = { tipo: 'DNI', numero: '12345678Z', nombre: 'LUCÍA', apellido1: 'MARÍN', apellido2: '' };
  expect(documentoDeMidni({ ...documento, fotoBase64: '/9j/' })).toEqual({
    tipo: 'DNI',
    numero: '12345678Z',
    nombre: 'LUCÍA',
    apellido1: 'MARÍN',
    fotoBase64: '/9j/',
    fotoMimeType: 'image/jpeg',
  });
});

// The order of precedence is on trial: a known reason beats the server's own error text, an
// unknown reason gets the general sentence, and the error text counts only when there is no
// reason.
it.each([
  [
    { motivo: 'qr_caducado', error: 'expired' },
    'qr_caducado',
    'El QR ha caducado. Pide al alumno que genere uno nuevo en MiDNI.',
  ],
  [{ motivo: 'otro' }, 'otro', 'QR no válido.'],
  [{ motivo: null, error: 'Imagen demasiado grande' }, null, 'Imagen demasiado grande'],
  [{}, null, 'Error de conexión al verificar el QR.'],
])('says why a digital ID was not read: %j', (respuesta, motivo, error) => {
  expect(falloMidni(respuesta)).toEqual({ motivo, error });
});

/*
 * Checks the hand-typed form: which error each field gets, and which record comes of what was
 * typed.
 */
import { documentoTecleado, erroresDe } from './formularioManual';

const campos = { numero: ' 1234 5678z ', nombre: ' Lucía ', apellido1: 'Marín', apellido2: ' ' };

it('names everything that is missing at once', () => {
  expect(erroresDe({ numero: ' ', nombre: '', apellido1: '', apellido2: '' })).toEqual({
    numero: 'Número de documento requerido',
    nombre: 'Nombre requerido',
    apellido1: 'Primer apellido requerido',
  });
  expect(erroresDe({ ...campos, numero: '12345678A' })).toEqual({ numero: 'Letra del DNI incorrecta' });
  // Trimming would leave the hyphen, but normalising strips it, so the field counts as missing;
  // validation alone would pass it as a passport.
  expect(erroresDe({ ...campos, numero: ' - ' })).toEqual({ numero: 'Número de documento requerido' });
  expect(erroresDe(campos)).toEqual({});
});

it('hands on what was typed, with the type that the number tells', () => {
  // Only the ends of the number are trimmed, and a blank second surname adds no key.
  expect(documentoTecleado(campos)).toEqual({
    tipo: 'DNI',
    numero: '1234 5678Z',
    nombre: 'Lucía',
    apellido1: 'Marín',
  });
  expect(documentoTecleado({ ...campos, numero: 'ab1234567' }).tipo).toBe('PASAPORTE');
});

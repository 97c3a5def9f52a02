import { detectDocumentoTipo, validateDocumento } from './numeroDocumento';

it.each([
  ['12345678Z', { valid: true, tipo: 'DNI' }],
  ['1234 5678-z', { valid: true, tipo: 'DNI' }],
  ['12345678A', { valid: false, tipo: 'DNI', error: 'Letra del DNI incorrecta' }],
  ['X1234567L', { valid: true, tipo: 'NIE' }],
  ['Y1234567X', { valid: true, tipo: 'NIE' }],
  ['z-1234567-r', { valid: true, tipo: 'NIE' }],
  ['X1234567A', { valid: false, tipo: 'NIE', error: 'Letra del NIE incorrecta' }],
  ['AB1234567', { valid: true, tipo: 'PASAPORTE' }],
  ['', { valid: true, tipo: 'PASAPORTE' }],
])('judges the number "%s"', (numero, expected) => {
  expect(validateDocumento(numero)).toEqual(expected);
});

it('tells the type without looking past hyphens', () => {
  expect(['1234 5678z', '12345678-Z'].map(detectDocumentoTipo)).toEqual(['DNI', 'PASAPORTE']);
});

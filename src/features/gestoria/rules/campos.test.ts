/*
 * Checks the vehicle form's rules as they are used together: a text is validated first and only
 * then parsed, stored values survive the trip through the fields, and a document reading never
 * overwrites what was typed.
 */
import {
  avisoDeLectura,
  camposDe,
  kilometrosValidos,
  precioValido,
  rellenar,
  telefonoValido,
  vehiculoDe,
} from './campos';

/**
 * Every field as an empty text; each case overrides just the one it is about.
 */
const vacios = camposDe({});

// Dots and blanks only group digits here. A lone dot is refused because no digit remains, while
// blanks alone mean no value.
test.each([
  ['120.000', 120000],
  ['120 000', 120000],
  ['0', 0],
  ['  ', undefined],
  ['1,5', 'invalid'],
  ['12345678', 'invalid'],
  ['.', 'invalid'],
])('kilometres "%s" are %s', (kilometros, esperado) => {
  const valor = kilometrosValidos(kilometros) ? vehiculoDe({ ...vacios, kilometros }).kilometros : 'invalid';
  expect(valor).toBe(esperado);
});

// A dot is a decimal mark in a price, so "3.500" fails for its three decimals.
test.each([
  ['12,5', 12.5],
  [' 12.50 ', 12.5],
  ['0', 0],
  [' ', undefined],
  ['3.500,50', 'invalid'],
  ['3.500', 'invalid'],
  ['12345678', 'invalid'],
  ['12,', 'invalid'],
])('the price "%s" is %s', (precio, esperado) => {
  expect(precioValido(precio) ? vehiculoDe({ ...vacios, precio }).precio : 'invalid').toBe(esperado);
});

test.each([
  ['', true],
  ['600 000 000', true],
  ['+34 600 000 000', true],
  [' 600000000 ', true],
  ['+123456789012345', true],
  ['1234567890123456', false],
  ['60000000', false],
  ['600-000-000', false],
  ['         ', false],
])('the phone "%s" passes: %s', (texto, esperado) => expect(telefonoValido(texto)).toBe(esperado));

test('stored values come back through their fields, a zero included', () => {
  // The 0 would be lost if either direction tested for truthiness.
  const campos = camposDe({ matricula: '4821 KLM', kilometros: 0, precio: 12.5 });
  expect(campos.precio).toBe('12,5');
  expect(vehiculoDe(campos)).toEqual({ matricula: '4821 KLM', kilometros: 0, precio: 12.5 });
});

test('a reading fills only what is empty, and is announced only when it holds something', () => {
  const leido = { es_documento: true, marca: null, modelo: 'León', bastidor: null, matricula: '1111aaa' };
  expect(rellenar({ ...vacios, matricula: '4821' }, leido)).toEqual({
    ...vacios,
    matricula: '4821',
    marca: 'LEÓN',
  });
  expect(avisoDeLectura(leido)).toMatch(/^Rellenado/);
  expect(avisoDeLectura({ ...leido, es_documento: false })).toMatch(/^No se ha reconocido/);
  expect(avisoDeLectura({ ...leido, modelo: null, matricula: null })).toBeNull();
});

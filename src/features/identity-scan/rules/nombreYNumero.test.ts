/*
 * Checks which part of a card the name and number are taken from: the machine-readable zone first,
 * then the labelled front, then bare lines that look like names.
 */
import { parseOcrText } from './nombreYNumero';
import {
  DNI_ANTIGUO_ANVERSO,
  DNI_ANVERSO,
  DNI_REVERSO,
  SIN_ETIQUETAS,
  TIE_ANVERSO,
  TIE_REVERSO,
} from './textosDeTarjetas';

// In the guillemet case every K turns into a filler, so KATIA loses its first letter and <K<
// becomes a separator that splits off 8LANCA. Only the first two parts are kept, which gives SOTO
// PEIRO ATIA.
it.each([
  ['the back of a DNI', DNI_REVERSO, 'ESPANOLA ESPANOLA CARMEN', '99999999R'],
  ['the back of a foreigner card', TIE_REVERSO, 'DE LA FUENTE PABLO', 'X1234567L'],
  [
    'a zone with guillemets, fillers read as K and letters read as digits',
    'IDESPBAA000589412345678Z«<KKKK\n8001014F2501017ESP<<<<<<<<<<<7\n5OT0<PE1RO<<KATIA<K<8LANCA<<<<<',
    'SOTO PEIRO ATIA',
    '12345678Z',
  ],
  [
    'a zone that gives only the number, without asking the front',
    'APELLIDOS SOTO\nNOMBRE ANA\nIDESPBAA000589412345678Z<<<<<<\n8001014F2501017ESP<<<<<<<<<<<7',
    '',
    '12345678Z',
  ],
  [
    'the front when only one line looks like a zone',
    'APELLIDOS SOTO SEXO\nNOMBRE ANA\n12345678 Z\n8001014F2501017ESP<<<<<<<<<<<7',
    'SOTO ANA',
    '12345678Z',
  ],
  ['the front of a DNI', DNI_ANVERSO, 'ESPAÑOLA CARMEN', '99999999R'],
  ['the front of a former DNI', DNI_ANTIGUO_ANVERSO, 'IBÁÑEZ RAMÓN LUIS', '12345678Z'],
  ['the front of a foreigner card', TIE_ANVERSO, 'DE LA FUENTE PABLO M', 'X1234567L'],
  ['a card without labels', SIN_ETIQUETAS, 'MARÍN SOTO LUCÍA', '12345678Z'],
  ['nothing', '', '', ''],
])('reads %s', (_, texto, nombre, documento) => {
  expect(parseOcrText(texto)).toEqual({ nombre, documento });
});

/*
 * Pins the signature stage's rules: which links start ticked, how the answer to a sent link is
 * classed, and how parties, vehicles, gaps and errors are put into words. Many rows feed missing
 * or partial data, where the result must be null or a shorter line without stray separators.
 */
import { resultadoEnvio, seleccionInicial } from './envios';
import {
  domicilioParte,
  lineaVehiculo,
  nombreParte,
  parteDeRol,
  telefonoLegible,
  textoErrorBorrador,
  textoHuecos,
} from './textos';
import { formatoEuros } from '@/shared/format/dinero';

// The order of the roles decides the order of the links, each contract directly before its
// mandate.
test.each([
  [undefined, []],
  [['comprador'], ['contrato:comprador', 'mandato-adquirente:comprador']],
  [
    ['vendedor', 'comprador'],
    [
      'contrato:vendedor',
      'mandato-transmisor:vendedor',
      'contrato:comprador',
      'mandato-adquirente:comprador',
    ],
  ],
] as const)('the roles %j start with %j ticked', (roles, claves) => {
  expect(seleccionInicial(roles)).toEqual(claves);
});

// Only a truthy `ok` counts as accepted; a null one is an error, like a failed call. The warning's
// text is kept in both outcomes.
test.each([
  [{ ok: true, warning: null }, 'enviado', null],
  [{ ok: true, warning: 'Sin WhatsApp' }, 'aviso', 'Sin WhatsApp'],
  [{ ok: false, warning: 'Sin teléfono' }, 'error', 'Sin teléfono'],
  [{ ok: null, warning: null }, 'error', null],
  [null, 'error', null],
])('a signature link answered %j is "%s"', (respuesta, estado, texto) => {
  expect(resultadoEnvio(respuesta)).toEqual({ estado, texto });
});

// The comparison is by identity: the second non-buyer, 'cotitular', must be the very object that
// was passed in.
test('any role but the buyer is the seller, and the later of two wins', () => {
  const partes = [{ rol: 'transmisor' }, { rol: 'cotitular' }, { rol: 'adquirente' }];
  expect(parteDeRol(partes, 'vendedor')).toBe(partes[1]);
  expect(parteDeRol(partes, 'comprador')).toBe(partes[2]);
});

test.each([
  [undefined, null],
  [{ nombre: null }, null],
  [{ nombre: 'Ana', apellido1: null, apellido2: 'Gil' }, 'Ana Gil'],
  [{ razon_social: 'Autos Henares SL', nombre: 'Ana' }, 'Autos Henares SL'],
])('the name of %j is %j', (parte, nombre) => expect(nombreParte(parte)).toBe(nombre));

// Madrid in Madrid shows that a province equal to its town is not repeated.
test.each([
  [undefined, null],
  [
    {
      calle: 'Mayor',
      numero: '12',
      piso: '3º',
      puerta: 'B',
      cp: '28801',
      municipio: 'Alcalá',
      provincia: 'Madrid',
    },
    'Mayor, 12, 3º B · 28801 Alcalá (Madrid)',
  ],
  [{ municipio: 'Madrid', provincia: 'Madrid' }, 'Madrid'],
  [{ calle: 'Mayor', puerta: 'B' }, 'Mayor, B'],
])('the address of %j is %j', (parte, domicilio) => expect(domicilioParte(parte)).toBe(domicilio));

// '346001234' has nine digits in all, so its leading 34 belongs to the number and is not cut off
// as a prefix. Eight digits, or another country's prefix, leave the text as written.
test.each([
  ['', null],
  ['600123456', '600 12 34 56'],
  ['+34 600123456', '600 12 34 56'],
  ['346001234', '346 00 12 34'],
  ['60012345', '60012345'],
  ['+33 612345678', '+33 612345678'],
])('the phone %j reads %j', (telefono, legible) => expect(telefonoLegible(telefono)).toBe(legible));

test.each([
  [3500.5, '3500,5 €'],
  [12000, '12.000 €'],
  [0, '0 €'],
])('%d euros read %s', (importe, texto) => expect(formatoEuros(importe)).toBe(texto));

// A truthiness test on the kilometres would drop the 0 from this line.
test('a vehicle with no kilometres driven still shows them', () => {
  expect(lineaVehiculo({ modelo_nombre: 'León', bastidor: 'VSS1', kilometros: 0 })).toBe(
    'León · bastidor VSS1 · 0 km',
  );
});

test.each([
  [[], null],
  [['bastidor', 'kilometros', 'fecha_de_venta'], 'Le falta: bastidor, kilómetros, fecha de venta'],
])('the gaps %j read %j', (huecos, texto) => expect(textoHuecos(huecos)).toBe(texto));

// An inherited key such as 'constructor' must fall back to the general message, as an unknown code
// does.
test.each([
  ['faltan_datos_partes', 'Faltan datos del comprador o del vendedor.'],
  ['error_500', 'No se ha podido abrir el borrador. Inténtalo de nuevo.'],
  ['constructor', 'No se ha podido abrir el borrador. Inténtalo de nuevo.'],
])('a draft refused with %s says %s', (codigo, texto) => expect(textoErrorBorrador(codigo)).toBe(texto));

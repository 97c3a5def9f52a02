/*
 * Checks the texts and links of a contact's sheet: address, map, phone, dates, service badges and
 * the order of document faces. The rules are pure functions, so each case is plain input against
 * the exact text or order expected.
 */
import { gruposDocumento } from './caras';
import { formatFecha, urlTelefono } from './datos';
import { domicilioCompleto, urlMapa } from './domicilio';
import { serviciosParaFicha, textoServicio } from './servicios';

// The first street splits into 'C/ SOL 3', 'MADRID' and 'MADRID', and both towns are dropped from
// its end. A street that is only 'Rota' keeps its last part, and a town in the middle stays
// because the trimming stops at '2º B'.
test.each([
  [
    {
      domicilio: 'C/ SOL 3, , MADRID, MADRID',
      codigo_postal: ' 28001',
      localidad: 'Madrid',
      provincia: 'Madrid ',
    },
    'C/ SOL 3\n28001 Madrid\nMadrid',
  ],
  [{ domicilio: 'Rota', localidad: 'Rota' }, 'Rota\nRota'],
  [{ domicilio: 'Ancha 1, Rota, 2º B', localidad: 'Rota' }, 'Ancha 1, Rota, 2º B\nRota'],
  [{ domicilio: '', direccion: 'Ancha 1,Cádiz', provincia: 'CÁDIZ' }, 'Ancha 1\nCÁDIZ'],
  [{ domicilio: 'Nueva 2', direccion: 'Ancha 1' }, 'Nueva 2'],
  [{ codigo_postal: '11001' }, '11001'],
  [{ domicilio: ' , ', localidad: null }, null],
])('the address of %j', (contacto, texto) => expect(domicilioCompleto(contacto)).toBe(texto));

// The ampersand has to arrive as %26, or it would end the query there. The blank line between
// street and town leaves no empty part.
test.each([
  ['android', 'geo:0,0?q=Sol%20%26%20Mar%2C%20Rota'],
  ['ios', 'maps:0,0?q=Sol%20%26%20Mar%2C%20Rota'],
  ['web', null],
])('the map on %s', (plataforma, nativa) =>
  expect(urlMapa('Sol & Mar \n\nRota', plataforma, 'https://mapa.test/')).toEqual({
    nativa,
    web: 'https://mapa.test/maps/search/?api=1&query=Sol%20%26%20Mar%2C%20Rota',
  }),
);

// Between 3 and 15 digits are dialled, with a plus only in front.
test.each([
  [' +34 (956) 12-34.56/7 ', 'tel:+349561234567'],
  ['123-45', 'tel:12345'],
  ['12', null],
  ['1234567890123456', null],
  ['600 123 456 madre', null],
  ['600+123', null],
  [null, null],
])('the phone %j dials %s', (telefono, url) => expect(urlTelefono(telefono)).toBe(url));

// Only the text before the T is read, so 23:00 UTC cannot move the birth to the 18th in a zone
// ahead of it.
test.each([
  ['2004-05-17T23:00:00.000Z', '17/05/2004'],
  ['Tarde de mayo', 'Tarde de mayo'],
])('born on %s', (fecha, texto) => expect(formatFecha(fecha)).toBe(texto));

// When all are active the two counts merge into one phrase; zero active is still told, unlike
// null.
test.each([
  ['gestoria', 1, null, '1 trámite'],
  ['formacion', 1, 1, '1 curso activo'],
  ['aula', 2, 2, '2 matrículas activas'],
  ['autoescuela', 3, 1, '3 matrículas · 1 activa'],
  ['formacion', 2, 0, '2 cursos · 0 activos'],
] as const)('%s with %d, %s of them active', (servicio, total, activos, texto) =>
  expect(textoServicio({ servicio, total, activos })).toBe(texto),
);

test('only known services with something in them get a badge, in their order', () => {
  // 'aula' comes in first and must go out last, which shows that the order is that of the service
  // table and not of the rows.
  const filas = Object.entries({ aula: 1, taller: 4, gestoria: 0, formacion: null, autoescuela: 3 });
  const insignias = serviciosParaFicha(
    filas.map(([servicio, total]) => ({ servicio, total, activos: null })),
  );
  expect(insignias.map(({ servicio }) => servicio)).toEqual(['autoescuela', 'aula']);
});

test('faces stand by document, front first', () => {
  // The id is the position in this list, so [3, 2, 1] reads front, back, then the unknown side.
  const caras = ['PERMISO_CONDUCIR anverso', 'DNI otra', 'DNI reverso', 'DNI anverso'].map((cara, id) => {
    const [documento_tipo = '', subtipo = ''] = cara.split(' ');
    return { id, documento_tipo, subtipo };
  });
  expect(gruposDocumento(caras).map((grupo) => grupo.caras.map(({ id }) => id))).toEqual([[3, 2, 1], [0]]);
});

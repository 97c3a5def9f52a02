/*
 * Pins the texts of a document's row and the reading of the other company's name. Each row of the
 * first table overrides a few fields of one partly paid document and checks just the texts they
 * affect.
 */
import { type DocumentoDeFila, filaDocumento, nombreOtraSociedad } from './filaDocumento';

/**
 * There is no pendiente here, so a row that sets none shows no amount left. The blanks around the
 * name prove that it is trimmed.
 */
const DOC = {
  contacto: { nombre: ' Arga ' },
  numero: 'R-7',
  fecha: '2026-01-05',
  total: 10,
  estado: 'parcial',
};

// An amount left shows only when it differs from the total and exceeds 0.004. A review still open
// hides it and replaces the payment state; a validated one does neither.
test.each<[DocumentoDeFila, object]>([
  [{ pendiente: 4 }, { quedan: 'quedan 4,00 €', detalle: 'R-7 · 5 ene 2026', hablado: 'Arga, R-7, 10,00 €' }],
  [{ pendiente: -4 }, { quedan: 'quedan −4,00 €' }],
  [{ pendiente: 10 }, { quedan: null }],
  [{ pendiente: 0.004 }, { quedan: null }],
  [
    { pendiente: 4, estado_revision: 'propuesta' },
    { quedan: null, estado: 'propuesta' },
  ],
  [
    { pendiente: 4, estado_revision: 'validada' },
    { quedan: 'quedan 4,00 €', estado: 'parcial' },
  ],
  [
    { tipo: 'rectificativa' },
    { detalle: 'Rectificativa R-7 · 5 ene 2026', hablado: 'Rectificativa Arga, R-7, 10,00 €' },
  ],
  [{ tipo: 'rectificativa', numero: '' }, { detalle: 'Rectificativa · 5 ene 2026' }],
  [
    { contacto: null, numero: null, fecha: null, total: null },
    { detalle: 'Sin número · —', hablado: 'Nadie, sin número, —' },
  ],
])('the row of %j', (cambio, esperado) => {
  expect(filaDocumento({ ...DOC, ...cambio }, 'Nadie')).toMatchObject(esperado);
});

test.each([
  [{ empresa_sugerida: 'Empresa Dos' }, 'Empresa Dos'],
  [{ empresa_sugerida: { nombre: 'Empresa Dos' } }, 'Empresa Dos'],
  [{ empresa_sugerida: {} }, null],
  [null, null],
])('the other company of %j', (otra, nombre) => {
  expect(nombreOtraSociedad(otra)).toBe(nombre);
});

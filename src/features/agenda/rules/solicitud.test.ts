/*
 * Checks the sentences about requests: the answer to a new one, the detail line of an existing one
 * and the notice of a changed event. Each case names only the fields that matter, and these are
 * laid over a record whose other fields are empty, so a case also shows what is left out when a
 * value is missing.
 */
import type { Solicitud, SolicitudCreada } from '../services/solicitudes';
import { detalleSolicitud, mensajeCambiado, mensajeCreada } from './solicitud';

// An event shows its hours only when both ends are known. A count of 0 is still told, while a null
// count drops the brackets.
it.each<[Partial<SolicitudCreada>, string]>([
  [
    { tipo: 'evento', inicio: '2026-03-10T10:00:00Z', fin: '2026-03-10T11:00:00Z' },
    'Taller añadido a tu agenda (10:00–11:00)',
  ],
  [{ tipo: 'evento', inicio: '2026-03-10T10:00:00Z' }, 'Taller añadido a tu agenda'],
  [{ creados: 1 }, 'Solicitud enviada (1 día)'],
  [
    { creados: 0, diasOmitidosDetalle: ['3/4', '4/4'] },
    'Solicitud enviada (0 días) — Ya existían: 3/4 · 4/4',
  ],
  [{}, 'Solicitud enviada'],
])('the answer %j is told as %j', (datos, texto) => {
  const vacia = { tipo: null, inicio: null, fin: null, creados: null, diasOmitidosDetalle: [] };
  expect(mensajeCreada({ ...vacia, ...datos }, 'Taller')).toBe(texto);
});

// Zero blocks reads as annulled only for an approved request; a rejected one shows "0 días".
it.each<[Partial<Solicitud>, string]>([
  [{ nBloques: 1, horaInicio: '09:00', duracionMin: 60 }, '05 ene · 1 día · desde 09:00 · 60 min'],
  [{ hasta: '2026-01-07', nBloques: 3 }, '05 ene → 07 ene · 3 días'],
  [{ nBloques: 0 }, '05 ene · anulada después en la agenda'],
  [{ nBloques: 0, estado: 'rechazada' }, '05 ene · 0 días'],
  [{}, '05 ene'],
])('an approved request with %j reads %j', (datos, texto) => {
  const dia = { desde: '2026-01-05', hasta: '2026-01-05' };
  const vacia = {
    id: 1,
    etiqueta: '',
    estado: 'aprobada',
    nBloques: null,
    horaInicio: null,
    duracionMin: null,
  };
  expect(detalleSolicitud({ ...vacia, ...dia, ...datos })).toBe(texto);
});

it.each([
  ['2026-03-10T10:00:00Z', '2026-03-10T11:00:00Z', 'Taller: 10:00–11:00'],
  ['2026-03-10T10:00:00Z', '', 'Taller'],
  ['', '', 'Taller'],
])('an event changed to %j, %j is told as %j', (inicio, fin, texto) => {
  expect(mensajeCambiado('Taller', { inicio, fin })).toBe(texto);
});

/*
 * Checks the reasons that hold back a workshop visit, the amount sent for a fuel ticket, and the
 * text chosen for a failed request. The error rows run their functions while the table is built,
 * and the test then looks for a part of the text.
 */
import { ApiError } from '@/shared/api/ApiError';

import { extractError, falloItv, mensajeErrorKm, mensajeErrorPapel, mensajeErrorTaller } from './errores';
import { motivoNoGuardarTaller } from './taller';
import { datosDe, TICKET_VACIO } from './ticket';

// '45,505' fails for its third decimal and '1.234,56' for its thousands separator.
test.each([
  [{ importe: '45,5', km: ' 120 ' }, null],
  [{ fecha: '2026-03-11' }, 'La fecha no puede ser futura.'],
  [{ descripcion: ' ' }, 'Indica el taller o qué se ha hecho.'],
  [{ km: '84210.5' }, 'Los kilómetros van sin puntos ni decimales.'],
  ...['45,505', '1.234,56', '-5'].map(
    (importe) => [{ importe }, 'El importe no es válido.'] as [object, string],
  ),
])('a workshop visit with %j', (cambios, motivo) => {
  // The base form is valid on its own, with today's date and a description in place of a workshop,
  // so a row's change alone causes its reason.
  const campos = { fecha: '2026-03-10', taller: '', descripcion: 'Aceite', km: '', importe: '', ...cambios };
  expect(motivoNoGuardarTaller(campos, '2026-03-10')).toBe(motivo);
});

// Number(' ') is 0, so a blank needs its own check to differ from a real '0'. 'Infinity' also
// parses, and the finite check refuses it.
test.each([
  [' 45,5 ', 45.5],
  ['0', 0],
  [' ', undefined],
  ['-1', undefined],
  ['1.234,56', undefined],
  ['Infinity', undefined],
])('a ticket of "%s" is sent as %s', (importe, euros) => {
  // A refused form is null, which `?.` turns into undefined.
  expect(datosDe({ ...TICKET_VACIO, importe })?.importe).toBe(euros);
});

const rechazo = (status: number, body: object = {}) => new ApiError('', { status, headers: {}, body });

// 'Dicho' shows when the server's message wins. For the workshop, a 404 has a fixed text that
// beats it, while on a 403 the message beats the fixed one. The page limit of 15 comes from the
// body, not from a constant of the app.
test.each([
  [mensajeErrorKm(rechazo(400, { error: 'FOTO_REQUERIDA', message: 'Dicho' }), 'Otro'), 'Dicho'],
  [mensajeErrorKm(rechazo(400, { error: 'constructor', mensaje: 'Dicho' }), 'Otro'), 'Otro'],
  [mensajeErrorKm(new Error('The camera failed'), 'Otro'), 'Otro'],
  [
    mensajeErrorTaller(rechazo(404, { message: 'Dicho' })),
    'El servidor aún no admite el taller desde la app.',
  ],
  [mensajeErrorTaller(rechazo(403, { error: 'Vehículo no asignado', message: 'Dicho' })), 'Dicho'],
  [
    mensajeErrorTaller(rechazo(403, { error: 'Vehículo no asignado' })),
    'Este vehículo ya no está en tu alcance.',
  ],
  [falloItv(rechazo(500)), 'No se pudo registrar la ITV (HTTP 500)'],
  [falloItv(rechazo(400, { error: 'km_invalido', message: 'Dicho' })), 'Dicho (HTTP 400 · km_invalido)'],
  [
    falloItv(rechazo(409, { error: 'itv_duplicada', message: 'Dicho' })),
    'Esta ITV ya está registrada en el vehículo. (HTTP 409 · itv_duplicada)',
  ],
  [
    mensajeErrorPapel(rechazo(400, { error: 'demasiadas_paginas', max: 15, message: 'Dicho' })),
    'Máximo 15 páginas:',
  ],
  [mensajeErrorPapel(rechazo(500, { error: 'documento_existente' })), 'No se pudo subir (error 500).'],
  [extractError(rechazo(400, { error: 'codigo', message: 'Dicho' }), 'Otro'), 'codigo'],
])('each sheet has its own order of error texts: %s', (texto, esperado) => expect(texto).toContain(esperado));

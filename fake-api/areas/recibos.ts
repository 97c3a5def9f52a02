/*
 * Serves cash receipts from one in-memory list that is built when the area starts and dated back
 * from that moment. Staff routes go through the 'personal' module and list, annul, reset or delete
 * receipts; two open routes let a receiver read and sign one by its token. Both kinds find the
 * receipt through the same lookup and change the live object, so a signature shows at once in the
 * staff list.
 */
import type { Area } from '../area';
import { type Answer, type Call, ok, refuse } from '../http';
import { diaDe, masDias, masMinutos, timestamp } from '../madrid';
import { deModulo } from './gestion/conModulo';

const DIA = 24 * 60;

const ENTREGAS = [
  ['Andrés Vega Ríos', '87654321X', '300.00', 'Trescientos euros', 'Anticipo de la nómina', 'pendiente'],
  [
    'Pilar Nieto Campos',
    '50318264T',
    '86.40',
    'Ochenta y seis euros con cuarenta céntimos',
    'Dietas y peajes del examen de camión en Tudela',
    'pendiente',
  ],
  [
    'Marta Gil Prado',
    '02654918R',
    '45.90',
    'Cuarenta y cinco euros con noventa céntimos',
    'Material de oficina',
    'firmado',
  ],
  [
    'Rosa Molina Ortega',
    'X4820517L',
    '240.00',
    'Doscientos cuarenta euros',
    'Limpieza de las aulas',
    'firmado',
  ],
  ['Javier Santos Mora', '51774302K', '120.00', 'Ciento veinte euros', 'Horas extra del sábado', 'anulado'],
] as const;

function demo(ahora: Date) {
  return ENTREGAS.map(([nombre, dni, importe, letras, concepto, estado], i) => {
    // Ids fall as receipts get older: the first row is 905, one day old, and the fifth is 901, 17
    // days old. The receipt number follows from the id, so 905 ends in 0045.
    const id = 905 - i;
    const creado = masMinutos(ahora, -(1 + 4 * i) * DIA);
    return {
      id,
      numero_recibo: `${diaDe(creado).slice(0, 4)}-00${id - 860}`,
      estado: estado as string,
      importe,
      importe_letras: letras,
      fecha_entrega: masDias(diaDe(ahora), -(1 + 4 * i)),
      concepto,
      lugar: 'Faro Centro, Pamplona',
      nombre_receptor: nombre,
      dni_receptor: dni,
      telefono_receptor: `612 40 18 7${i}`,
      email_receptor: `${nombre.split(' ')[1]!.toLowerCase()}@faro.test`,
      nombre_pagador: 'Autoescuela Faro, S.L.',
      cif_pagador: 'B31720451',
      fecha_firma: estado === 'firmado' ? timestamp(masMinutos(creado, 35)) : null,
      ip_firma: estado === 'firmado' ? '203.0.113.24' : null,
      created_at: timestamp(creado),
      token_firma: `demo-firma-recibo-${id}`,
    };
  });
}

/**
 * Taken from what demo returns, where estado is widened to string; without that the handlers could
 * not assign another state.
 */
type Recibo = ReturnType<typeof demo>[number];
type Handler = (recibo: Recibo, call: Call) => Answer;

/** Cash receipts, and the links by which their receivers sign without an account: /firma/demo-firma-recibo-905. */
export const recibos = ((on, context) => {
  const { now } = context;
  const rrhh = deModulo(on, context, 'personal');
  const lista = demo(now());

  // Takes a test, then a handler, and gives a route handler. The list is searched on each request,
  // so a deleted receipt gives 404 from then on.
  const con =
    (es: (recibo: Recibo, params: Call['params']) => boolean) => (handler: Handler) => (call: Call) => {
      const recibo = lista.find((uno) => es(uno, call.params));
      return recibo
        ? handler(recibo, call)
        : refuse(404, 'NO_ENCONTRADO', { message: 'Recibo no encontrado' });
    };
  const porId = con((recibo, { id }) => String(recibo.id) === id);
  // An annulled receipt answers like an unknown token. A signed one is still found, so that
  // reading can report it and signing again can give 409.
  const porToken = con((recibo, { token }) => recibo.token_firma === token && recibo.estado !== 'anulado');

  rrhh('GET', '/mobile/recibos', () => ok({ recibos: lista, total: lista.length }));

  rrhh(
    'GET',
    '/mobile/recibos/:id',
    porId((recibo) => ok({ recibo })),
  );

  rrhh(
    'PATCH',
    '/mobile/recibos/:id',
    porId((recibo, { body }) => {
      // Annulling works from pendiente or firmado, resetting just from firmado. Receipt 901 starts
      // annulled, so both actions give 400 for it.
      if (body?.action === 'anular' && recibo.estado !== 'anulado') recibo.estado = 'anulado';
      else if (body?.action === 'reset_firma' && recibo.estado === 'firmado')
        Object.assign(recibo, { estado: 'pendiente', fecha_firma: null, ip_firma: null });
      else return refuse(400, 'ACCION_NO_VALIDA');
      return ok({ ok: true });
    }),
  );

  rrhh(
    'DELETE',
    '/mobile/recibos/:id',
    porId((recibo) => {
      // Removes in place, because the routes and the returned value share this array.
      lista.splice(lista.indexOf(recibo), 1);
      return ok({ ok: true });
    }),
  );

  on(
    'GET',
    '/recibos/firma/:token',
    porToken(({ numero_recibo, fecha_entrega, nombre_receptor, dni_receptor, concepto, importe, estado }) =>
      ok({
        numero_recibo,
        fecha: fecha_entrega,
        nombre_receptor,
        dni_receptor,
        concepto,
        importe,
        firmado: estado === 'firmado',
      }),
    ),
    { open: true },
  );

  on(
    'POST',
    '/recibos/firma/:token',
    porToken((recibo, { body }) => {
      // Tested before the image, so a second signing gets 409 whatever it sends.
      if (recibo.estado === 'firmado')
        return refuse(409, 'YA_FIRMADO', { message: 'El recibo ya está firmado' });
      // A missing firma becomes the text 'undefined', which lacks the prefix and is refused.
      if (!String(body?.firma).startsWith('data:image/png;base64,'))
        return refuse(400, 'FIRMA_NO_VALIDA', { message: 'La firma no es válida' });
      Object.assign(recibo, { estado: 'firmado', fecha_firma: timestamp(now()), ip_firma: '203.0.113.57' });
      return ok({ ok: true });
    }),
    { open: true },
  );

  return lista;
}) satisfies Area;

/*
 * Lists, adds and corrects fuel tickets, serves their images, and adds workshop visits. Forms are
 * read and checked in full before anything is stored, so a refused one leaves no record, file or
 * id behind. New entries go to the front of their history and may raise the vehicle's km.
 */
import { ok, refuse } from '../../http';
import { BASE, cifra, esDia, ficherosDe, FORMULARIO_INVALIDO, type Garaje, textosDe } from './garaje';

/** A ticket's values as they are stored, or the sentence that refuses them. */
function leerTicket(datos: Record<string, any>, hoy: string) {
  const ticket = {
    fecha: datos.fecha ?? hoy,
    hora: datos.hora ?? null,
    importe: Number(datos.importe),
    litros: cifra(datos.litros),
    km: cifra(datos.km),
    gasolinera: datos.gasolinera ?? null,
  };
  if (!esDia(ticket.fecha)) return 'La fecha no es válida';
  // A missing importe is NaN and refused, while missing litros or km are null and pass. Callers
  // tell a refusal from a ticket by its being a string.
  return [ticket.importe, ticket.litros, ticket.km].some(Number.isNaN) ? 'Hay una cifra no válida' : ticket;
}

/** What a vehicle costs: fuel and the workshop. */
export function rutasGastos({ on, onVehiculo, guardar, servir, nuevoId, dia }: Garaje) {
  onVehiculo('GET', `${BASE}/:id/tickets`, ({ tickets }) => ok({ tickets }));

  onVehiculo('GET', `${BASE}/:id/tickets/:ticket/imagen`, ({ tickets }, { params }) =>
    servir(tickets.find(({ id }) => String(id) === params.ticket)?.file_id),
  );

  // Gives the same reading for whatever file arrives, dated today, and stores nothing.
  on('POST', `${BASE}/tickets/extraer`, (call) =>
    ficherosDe(call).length === 0
      ? refuse(400, 'archivo_requerido')
      : ok({
          es_ticket_valido: true,
          importe: 58.4,
          litros: 37.7,
          gasolinera: 'Estación La Ronda',
          fecha: dia(),
          hora: '09:42',
        }),
  );

  onVehiculo('POST', `${BASE}/:id/tickets`, (vehiculo, call) => {
    const textos = textosDe(call, ['file', 'importe', 'fecha', 'hora', 'litros', 'km', 'gasolinera']);
    const [foto] = ficherosDe(call);
    if (!textos || !foto) return FORMULARIO_INVALIDO;
    const ticket = leerTicket(textos, dia());
    if (typeof ticket === 'string') return refuse(400, ticket);
    // The ticket's id is drawn before the photo's: on a fresh start they are 101 and file-102.
    vehiculo.tickets.unshift({ ...ticket, id: nuevoId(), file_id: guardar(foto) });
    // For vehicle 301 at 84,210 km, a late ticket of 84,100 changes nothing and one of 84,500
    // raises it.
    vehiculo.km = Math.max(vehiculo.km, ticket.km ?? 0);
    return ok({ ok: true });
  });

  onVehiculo('PATCH', `${BASE}/:id/tickets/:ticket`, ({ tickets }, { params, body }) => {
    const ticket = tickets.find(({ id }) => String(id) === params.ticket);
    if (!ticket) return refuse(404, 'Ticket no encontrado');
    // An absent date keeps the ticket's own, but absent litros, km, hora or gasolinera become
    // null, so the body must repeat what should stay.
    const cambios = leerTicket(body ?? {}, ticket.fecha);
    if (typeof cambios === 'string') return refuse(400, cambios);
    // The changes hold neither id nor file_id, so the ticket keeps its photo.
    Object.assign(ticket, cambios);
    return ok({ ok: true });
  });

  onVehiculo('POST', `${BASE}/:id/mantenimientos`, (vehiculo, call) => {
    const textos = textosDe(call, ['fecha', 'taller', 'descripcion', 'km', 'importe', 'file']);
    const [km, importe] = [cifra(textos?.km), cifra(textos?.importe)];
    // The null test comes first because textos.fecha is read next. Unlike a ticket, a workshop
    // visit has no default date.
    if (!textos || !esDia(textos.fecha) || [km, importe].some(Number.isNaN)) return FORMULARIO_INVALIDO;
    const { fecha = '', taller = null, descripcion = null } = textos;
    const id = nuevoId();
    vehiculo.mantenimientos.unshift({ id, tipo: null, fecha, taller, descripcion, km, importe });
    vehiculo.km = Math.max(vehiculo.km, km ?? 0);
    return ok({ id });
  });
}

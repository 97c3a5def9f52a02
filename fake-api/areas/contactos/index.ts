/*
 * Builds the one Fichero that holds contacts and centres in memory, and hands it to the search, to
 * the writing routes and to other areas as the area's result. conContacto wraps the handlers that
 * need a contact, so the lookup and its 404 are in one place. It also gives identidad a way to
 * find a contact by document number.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { identidad } from '../identidad';
import { altas } from './altas';
import { busqueda } from './busqueda';
import { centros, demoContactos } from './demo';
import { contacto, type Fichero } from './modelo';

/** The office's people, and the centres to which they belong. */
export const contactos = ((on, { now, of }) => {
  const fichero: Fichero = {
    centros: centros(),
    contactos: demoContactos(now()),
    crear(datos) {
      // With the demo's ids, which end at 511, the first new contact gets 601 and the next 602.
      const id = Math.max(600, ...fichero.contactos.map(({ id_contacto }) => id_contacto)) + 1;
      const nuevo = contacto(id, now(), datos);
      // The array is changed in place: busqueda and ficha took their reference at the start and
      // would not see a replacement.
      fichero.contactos.unshift(nuevo);
      return nuevo;
    },
    conContacto: (handler) => (call) => {
      const found = fichero.contactos.find(({ id_contacto }) => String(id_contacto) === call.params.id);
      return found ? handler(found, call) : refuse(404, 'contacto_no_encontrado');
    },
  };

  of(identidad).contactoDe = (numero) => fichero.contactos.find(({ dni_nie }) => dni_nie === numero);

  on('GET', '/mobile/centros', ({ query: { servicio } }) =>
    ok({
      centros: fichero.centros
        .filter(({ servicios }) => !servicio || servicios.includes(servicio))
        .map(({ servicios: _, ...centro }) => centro),
    }),
  );
  on(
    'GET',
    '/mobile/contactos/:id',
    fichero.conContacto(({ vehiculos: _, ...ficha }) => ok(ficha)),
  );
  busqueda(on, fichero);
  altas(on, fichero);

  return fichero;
}) satisfies Area;

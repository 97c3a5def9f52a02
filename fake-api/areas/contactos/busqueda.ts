/*
 * Finds contacts by words or by plate, and lists the latest ones. Both routes answer with the same
 * short row, so details such as the address stay out of lists. They read the live array in its
 * stored order, which is what makes the first rows the most recent.
 */
import { ok, type On, refuse } from '../../http';
import { type DemoContacto, type Fichero, llano } from './modelo';

const CAMPOS = [
  ...(['id_contacto', 'nombre_completo', 'dni_nie', 'telefono', 'email', 'vertical', 'estado'] as const),
  ...(['foto_path', 'franquicia_id', 'created_at'] as const),
];

const fila = (contacto: DemoContacto) => Object.fromEntries(CAMPOS.map((campo) => [campo, contacto[campo]]));

/** The row of a contact that holds every word of a text, or has a vehicle with that plate. */
function coincide(contacto: DemoContacto, q: string): object[] {
  const texto = [contacto.nombre_completo, contacto.dni_nie, contacto.telefono].map(llano).join(' ');
  // Words may come in any order: "marin lucia" finds LUCÍA MARÍN SOTO. The first test stops a text
  // of signs alone, such as "---", which would be contained in every contact.
  if (llano(q) && q.split(/\s+/).every((palabra) => texto.includes(llano(palabra)))) return [fila(contacto)];
  const coincidencia = contacto.vehiculos.find(({ matricula }) => llano(matricula) === llano(q));
  return coincidencia ? [{ ...fila(contacto), coincidencia }] : [];
}

export function busqueda(on: On, { contactos }: Fichero) {
  on('GET', '/mobile/contactos/search', ({ query: { q = '', limit, centro } }) => {
    if (q.length < 3 || !(Number(limit) > 0)) return refuse(400, 'consulta_invalida');
    const filas = contactos
      .filter(({ id_centro }) => centro === undefined || String(id_centro) === centro)
      .flatMap((contacto) => coincide(contacto, q));
    // The total counts all matches before the cut, so a phone can tell that there are more.
    return ok({ results: filas.slice(0, Number(limit)), total: filas.length });
  });

  on('GET', '/mobile/contactos/recientes', ({ query }) =>
    ok({ contacts: contactos.slice(0, Number(query.limit ?? 20)).map(fila) }),
  );
}

import { type Answer, type Call, type Method, type On, refuse } from '../../http';
import type { Libros, Sociedad } from './modelo';

export const FINANZAS = '/mobile/finanzas';

class Rechazo extends Error {
  constructor(readonly answer: Answer) {
    super('rechazo');
  }
}

/** Ends the request with a refusal, from however deep. Nothing is rolled back: judge first, then write. */
export function rechazar(status: number, error: string, more?: object): never {
  throw new Rechazo(refuse(status, error, more));
}

/** The record of that id, or a 404: so ends an id of another company. */
export const buscar = <T extends { id: number }>(lista: T[], id: unknown): T =>
  lista.find((uno) => uno.id === Number(id)) ?? rechazar(404, 'no_encontrado');

export function exigirAbierto({ cerradoHasta }: Sociedad, fecha: string) {
  if (fecha <= cerradoHasta) rechazar(409, 'periodo_cerrado', { fecha });
}

export const sociedadesDe = (libros: Libros, { session }: Call) =>
  libros.acceso.get(session.identidadId ?? 0)?.map(libros.sociedad);

type Derecho = 'consultar' | 'escribir' | 'facturar';

/** The company of that code, if whoever asks has the right in it. */
export function exigirSociedad(libros: Libros, call: Call, codigo: unknown, derecho: Derecho) {
  const suyas = sociedadesDe(libros, call) ?? rechazar(403, 'sin_acceso');
  if (!codigo) rechazar(400, 'empresa_requerida');
  const sociedad = suyas.find((una) => una.codigo === codigo) ?? rechazar(403, 'empresa_no_permitida');
  if (derecho !== 'consultar' && !sociedad.puedeEscribir) rechazar(403, 'solo_lectura');
  if (derecho === 'facturar' && !sociedad.emisora) rechazar(412, 'sin_emisora');
  if (derecho === 'facturar' && !sociedad.puedeFacturar) rechazar(403, 'sin_permiso_facturar');
  return sociedad;
}

function empresaDe({ method, query, body, form }: Call) {
  if (method === 'GET' || method === 'DELETE') return query.empresa;
  return body?.empresa ?? form.find(({ name }) => name === 'empresa')?.text;
}

/** Adds a route below `FINANZAS`. Unless it says otherwise, a GET consults and all else writes. */
export type Ruta = (
  method: Method,
  path: string,
  handler: (sociedad: Sociedad, call: Call) => Answer,
  derecho?: Derecho,
) => void;

export const rutasDe =
  (on: On, libros: Libros): Ruta =>
  (method, path, handler, derecho = method === 'GET' ? 'consultar' : 'escribir') =>
    on(method, FINANZAS + path, (call) => {
      try {
        return handler(exigirSociedad(libros, call, empresaDe(call), derecho), call);
      } catch (error) {
        if (error instanceof Rechazo) return error.answer;
        throw error;
      }
    });

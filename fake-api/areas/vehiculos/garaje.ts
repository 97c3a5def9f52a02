/*
 * Holds what the vehicle routes share: the stored files, one counter for ids, and the check that a
 * vehicle belongs to whoever asks. garaje keeps that state in a closure and hands out functions
 * over it; the helpers below it read and check form data without state.
 */
import { type Answer, type Call, type Method, ok, type On, refuse } from '../../http';
import type { DemoVehiculo, Dia } from './flota';

export interface Fichero {
  type: string;
  bytes: Buffer;
}

export const BASE = '/mobile/profesor/vehiculos';

/** What the routes of the vehicles share. */
export function garaje(on: On, vehiculos: DemoVehiculo[], dia: Dia) {
  const ficheros = new Map<string, Fichero>();
  let ultimoId = 100;
  // The first id is 101, clear of the sample tickets' 1 to 4. Files and records draw on the same
  // counter.
  const nuevoId = () => (ultimoId += 1);
  // A session with no chosen identity counts as 0, which no sample vehicle lists, so it sees none.
  const asignados = ({ session }: Call) =>
    vehiculos.filter(({ identidades }) => identidades.includes(session.identidadId ?? 0));
  return {
    on,
    dia,
    vehiculos,
    ficheros,
    nuevoId,
    asignados,
    /** A route with an `:id` that must be a vehicle of whoever asks. */
    onVehiculo(method: Method, pattern: string, handler: (vehiculo: DemoVehiculo, call: Call) => Answer) {
      on(method, pattern, (call) => {
        // An unknown vehicle and one assigned to somebody else both give 403.
        const vehiculo = asignados(call).find(({ id_vehiculo }) => String(id_vehiculo) === call.params.id);
        return vehiculo ? handler(vehiculo, call) : refuse(403, 'Vehículo no asignado');
      });
    },
    /** Stores a file and gives its id. */
    guardar({ type = 'image/jpeg', bytes }: Partial<Fichero> & { bytes: Buffer }) {
      const id = `file-${nuevoId()}`;
      ficheros.set(id, { type, bytes });
      return id;
    },
    servir(id: string | null | undefined) {
      const fichero = ficheros.get(id ?? '');
      return fichero ? ok(fichero.bytes, { 'content-type': fichero.type }) : refuse(404, 'not_found');
    },
  };
}

export type Garaje = ReturnType<typeof garaje>;

/** The texts of a form by their names; null when a part is unknown, blank or out of its order. */
export function textosDe({ form }: Call, orden: string[]): Record<string, string | undefined> | null {
  const lugares = form.map(({ name }) => orden.indexOf(name));
  const textos = form.filter(({ filename }) => filename === undefined);
  // An unknown name has place -1 and fails even when first. For the order file, importe, fecha,
  // the parts importe and fecha pass as 1, 2; reversed, they fail as 2, 1. Equal places pass, so a
  // name may repeat.
  if (lugares.some((lugar, i) => lugar < (lugares[i - 1] ?? 0))) return null;
  if (textos.some(({ text }) => text.trim() === '')) return null;
  return Object.fromEntries(textos.map(({ name, text }) => [name, text]));
}

export const ficherosDe = ({ form }: Call, nombre = 'file') =>
  form.filter(({ name, filename, bytes }) => name === nombre && filename && bytes.length > 0);

export const FORMULARIO_INVALIDO = refuse(400, 'formulario_invalido');

export const esDia = (texto: unknown) => typeof texto === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(texto);

/**
 * Absent stays null, apart from a real 0; unreadable text becomes NaN, which callers must test
 * for.
 */
export const cifra = (texto: unknown) => (texto === undefined || texto === null ? null : Number(texto));

/*
 * Collects the route of a class in numbered segments and serves it as points with their length, or
 * as a map. Segments are kept sorted by seq, so the readers simply join their points; conRecorrido
 * does this for both and answers 404 for a class without segments. One demo class starts with a
 * finished route. The stored segments are also the area's data, which other areas read.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { agenda } from '../agenda';
import { CLASES } from '../agenda/demo';
import { conClase } from '../agenda/reglas';
import { mapaDe } from './mapa';

const RECORRIDO = '/mobile/profesor/clases/:id/recorrido';
/**
 * Metres per degree of latitude. enMetros shrinks a degree of longitude by the cosine of 40.4
 * degrees, to about 84.8 km, so distances hold only near that latitude.
 */
const METROS_POR_GRADO = 111_320;

type Punto = [lat: number, lng: number, segundo: number];

interface DemoTramo {
  seq: number;
  puntos: Punto[];
  cerrar?: true;
}

const esPunto = (punto: unknown) =>
  Array.isArray(punto) && punto.length === 3 && punto.every(Number.isFinite);

/** Metres to the east and to the north. */
const enMetros = ([lat, lng]: Punto): [number, number] => [
  lng * METROS_POR_GRADO * Math.cos((40.4 * Math.PI) / 180),
  lat * METROS_POR_GRADO,
];

export function longitud(traza: Punto[]) {
  const puntos = traza.map(enMetros);
  // slice(1) shifts the index by one, so puntos[i] is the point before the current one. With one
  // point or none, the sum is 0.
  return puntos
    .slice(1)
    .reduce((suma, [x, y], i) => suma + Math.hypot(x - puntos[i]![0], y - puntos[i]![1]), 0);
}

/** A round through town, in blocks to the west and to the north. */
// prettier-ignore
const VUELTA = [[0, 0], [0, 2], [2, 2], [2, 5], [5, 5], [6, 6], [9, 6], [9, 3], [7, 3], [7, 1], [4, 1], [4, 0], [1, 0]];

/**
 * Spreads the 13 corners evenly over the class: in 45 minutes the 12 gaps last 225 seconds each.
 */
const vuelta = (inicio: Date, fin: Date) =>
  VUELTA.map(([este, norte], i): Punto => [
    40.4168 + norte! * 0.0018,
    -3.7038 - este! * 0.0025,
    Math.round((+inicio + ((+fin - +inicio) * i) / (VUELTA.length - 1)) / 1000),
  ]);

/** The segments of each class's route, in their order, by class. */
export const recorridos = ((on, { of }) => {
  const modelo = of(agenda);
  const porClase = new Map<number, DemoTramo[]>();
  const dada = modelo.clases.find(({ id }) => id === CLASES.firmada)!;
  porClase.set(dada.id, [{ seq: 0, puntos: vuelta(dada.inicio, dada.fin), cerrar: true }]);

  const conRecorrido = (responder: (traza: Punto[], cerrado: boolean) => ReturnType<typeof ok>) =>
    conClase(modelo, ({ id }) => {
      const tramos = porClase.get(id);
      if (!tramos) return refuse(404, 'SIN_RECORRIDO');
      return responder(
        tramos.flatMap(({ puntos }) => puntos),
        tramos.some(({ cerrar }) => cerrar),
      );
    });

  on(
    'POST',
    RECORRIDO,
    conClase(modelo, ({ id }, { body }) => {
      const { seq, puntos, cerrar, ...sobra } = body ?? {};
      // A segment without cerrar needs at least one point, while a closing one may be empty;
      // cerrar: false is refused, as is an unknown member.
      const valido =
        Number.isInteger(seq) &&
        Array.isArray(puntos) &&
        puntos.length <= 500 &&
        puntos.every(esPunto) &&
        (cerrar === true || (cerrar === undefined && puntos.length > 0)) &&
        Object.keys(sobra).length === 0;
      if (!valido) return refuse(400, 'TRAMO_INVALIDO');
      const tramos = porClase.get(id) ?? [];
      if (tramos.some((tramo) => tramo.seq === seq)) return refuse(409, 'TRAMO_REPETIDO');
      // Segments may arrive out of order: after 0 and 2, a late 1 takes its place between them.
      porClase.set(
        id,
        [...tramos, body as DemoTramo].sort((a, b) => a.seq - b.seq),
      );
      return ok({ ok: true });
    }),
  );

  on(
    'GET',
    RECORRIDO,
    conRecorrido((traza, cerrado) => {
      // Points carry seconds since 1970, and Date wants milliseconds. A route closed without
      // points yields null.
      const instante = (punto?: Punto) => (punto ? new Date(punto[2] * 1000).toISOString() : null);
      return ok({
        traza,
        estado: cerrado ? 'completo' : 'parcial',
        inicio_at: instante(traza[0]),
        fin_at: cerrado ? instante(traza.at(-1)) : null,
        distancia_m: Math.round(longitud(traza)),
      });
    }),
  );

  on(
    'GET',
    `${RECORRIDO}/mapa`,
    conRecorrido((traza) =>
      traza.length < 2
        ? refuse(404, 'SIN_RECORRIDO')
        : ok(mapaDe(traza.map(enMetros)), { 'content-type': 'image/png' }),
    ),
  );

  return porClase;
}) satisfies Area;

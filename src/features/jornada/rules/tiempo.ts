import type { EstadoJornada, EventoJornada } from '../services/jornada';

export type Tramo = EstadoJornada['tramosHoy'][number];
type EventoLocal = Pick<EventoJornada, 'tipo' | 'horaPulsacion'>;

/** The platform's picture of a day. Its totals are null until it has told of that day. */
export type Jornada = Omit<EstadoJornada, 'totales'> & { totales: EstadoJornada['totales'] | null };

/** What the picture of an earlier day says of a new one. */
export const sinEmpezar = (dia: Jornada): Jornada => ({
  ...dia,
  estado: 'fuera',
  dentroDesde: null,
  tramosHoy: [],
  totales: null,
});

/** 2026-03-10 of a tap. */
export const diaDe = ({ horaPulsacion }: EventoLocal) => horaPulsacion.slice(0, 10);

/** 45 m, 1 h, 2 h 15 m. */
export function formatMinutos(minutos: number): string {
  const total = Math.max(0, Math.round(minutos));
  const [horas, resto] = [Math.floor(total / 60), total % 60];
  if (horas === 0) return `${resto} m`;
  return resto === 0 ? `${horas} h` : `${horas} h ${resto} m`;
}

/** 09:30 of 2026-03-10T09:30:00+01:00. */
export const hhmmDesdeIso = (iso: string) => iso.slice(11, 16);

function minutosDelDia(hora: string) {
  const partes = /^(\d{2}):(\d{2})/.exec(hora);
  return partes && Number(partes[1]) * 60 + Number(partes[2]);
}

/** A stretch across midnight counts as none: the platform has the say on it. */
export function minutosEntre(a: string, b: string): number | null {
  const [desde, hasta] = [minutosDelDia(a), minutosDelDia(b)];
  return desde === null || hasta === null ? null : Math.max(0, hasta - desde);
}

/** The stretches with taps that the platform has not told of yet. A tap that fits nowhere changes nothing. */
export function aplicarEventosLocales(tramos: Tramo[], eventos: EventoLocal[]): Tramo[] {
  const todos = tramos.map((tramo) => ({ ...tramo }));
  for (const { tipo, horaPulsacion } of eventos) {
    const hora = hhmmDesdeIso(horaPulsacion);
    const ultimo = todos.at(-1);
    const abierto = ultimo?.salida === null ? ultimo : null;
    if (tipo === 'entrada' && !abierto) todos.push({ entrada: hora, salida: null, minutos: null });
    if (tipo === 'salida' && abierto) {
      abierto.salida = hora;
      abierto.minutos = minutosEntre(abierto.entrada, hora);
    }
  }
  return todos;
}

export function estadoTrasEventos(estado: string, eventos: EventoLocal[]): string {
  const ultimo = eventos.at(-1);
  if (!ultimo) return estado;
  return ultimo.tipo === 'entrada' ? 'dentro' : 'fuera';
}

export function dentroDesdeVista(dentroDesde: string | null, tramos: Tramo[], estado: string) {
  if (estado !== 'dentro') return null;
  return tramos.findLast(({ salida }) => salida === null)?.entrada ?? dentroDesde;
}

/** The platform's picture of the day, if there is one, after these taps. */
export function diaTrasEventos(dia: Jornada | undefined, eventos: EventoLocal[]) {
  const tramosHoy = aplicarEventosLocales(dia?.tramosHoy ?? [], eventos);
  const estado = estadoTrasEventos(dia?.estado ?? 'fuera', eventos);
  return { tramosHoy, estado, dentroDesde: dentroDesdeVista(dia?.dentroDesde ?? null, tramosHoy, estado) };
}

/*
 * Keeps a register of working hours as a list of stretches, each open until it has a `salida`. The
 * GET route works out state and totals from that list on each call; the POST route opens a stretch
 * or closes the open one. Both refuse an account that is not in `sujetos`. The past weeks are
 * filled in once, at set-up, and the returned `datos` is the live state.
 */
import type { Area } from '../area';
import { ok, refuse } from '../http';
import { diaDe, diaSemana, horaDe, instante, masDias } from '../madrid';
import { sesion } from './sesion';

interface Tramo {
  userId: number;
  entrada: Date;
  salida: Date | null;
}

const FICHAJES = '/mobile/personal/fichajes';
const SUJETOS = [2, 3];
const HORARIO = [
  ['09:02', '13:34'],
  ['16:00', '19:05'],
] as const;

/** The working days of the last five weeks, up to yesterday. */
const diasPasados = (hoy: string): Tramo[] =>
  Array.from({ length: 35 }, (_, i) => masDias(hoy, i - 35))
    .filter((dia) => ![0, 6].includes(diaSemana(dia)))
    .flatMap((dia) => HORARIO.map(([de, a]) => ({ entrada: instante(dia, de), salida: instante(dia, a) })))
    .flatMap((tramo) => SUJETOS.map((userId) => ({ userId, ...tramo })));

/**
 * Null while the stretch is open. A `salida` before its `entrada` counts as 0 minutes; 09:02 to
 * 13:34 gives 272.
 */
const minutosDe = ({ entrada, salida }: Tramo) =>
  salida && Math.max(0, Math.round((+salida - +entrada) / 60_000));

/** The office's register of working hours: who has to clock in and out, and when they did. */
export const jornada = ((on, { of, now }) => {
  const datos = { /** By account. */ sujetos: new Set(SUJETOS), tramos: diasPasados(diaDe(now())) };
  // Presses already applied, by `clientUuid`.
  const recibidos = new Set<string>();
  const tramosDe = (userId: number) => datos.tramos.filter((tramo) => tramo.userId === userId);
  // Looks at a single day, so a stretch left open yesterday does not stop a new `entrada` today.
  const abiertoEl = (dia: string, userId: number) =>
    tramosDe(userId).find(({ entrada, salida }) => !salida && diaDe(entrada) === dia);

  on('GET', FICHAJES, ({ session: { userId } }) => {
    if (!datos.sujetos.has(userId)) return refuse(403, 'no_sujeto');
    const hoy = diaDe(now());
    // Days compare as text, year first. There is no upper bound.
    const desde = (dia: string) => tramosDe(userId).filter(({ entrada }) => diaDe(entrada) >= dia);
    // An open stretch adds 0 until it is closed.
    const total = (dia: string) => desde(dia).reduce((suma, tramo) => suma + (minutosDe(tramo) ?? 0), 0);
    const abierto = abiertoEl(hoy, userId);
    const olvidado = tramosDe(userId).find(({ entrada, salida }) => !salida && diaDe(entrada) < hoy);
    // The week starts on Monday: Sunday is 0 and goes back (0 + 6) % 7 = 6 days, Monday is 1 and
    // goes back none. The month starts at the first eight characters of the day plus '01'.
    return ok({
      sujeto: true,
      nombre: of(sesion).people.find(({ id }) => id === userId)?.name,
      estado: abierto ? 'dentro' : 'fuera',
      dentroDesde: abierto ? horaDe(abierto.entrada) : null,
      tramosHoy: desde(hoy).map((tramo) => ({
        entrada: horaDe(tramo.entrada),
        salida: tramo.salida && horaDe(tramo.salida),
        minutos: minutosDe(tramo),
      })),
      totales: {
        hoyMin: total(hoy),
        semanaMin: total(masDias(hoy, -((diaSemana(hoy) + 6) % 7))),
        mesMin: total(`${hoy.slice(0, 8)}01`),
      },
      jornadaAbiertaPrevia: olvidado
        ? { fecha: diaDe(olvidado.entrada), desde: horaDe(olvidado.entrada) }
        : null,
    });
  });

  on('POST', FICHAJES, ({ session: { userId }, body }) => {
    if (!datos.sujetos.has(userId)) return refuse(403, 'no_sujeto');
    // A missing or unreadable time gives an invalid date, caught below as NaN.
    const hora = new Date(body?.horaPulsacion);
    if (!body?.clientUuid || !['entrada', 'salida'].includes(body.tipo) || Number.isNaN(+hora))
      return refuse(400, 'datos_invalidos');
    // Has to come before the checks of state: a repeated `entrada` would otherwise meet its own
    // open stretch and get 'ya_dentro'.
    if (recibidos.has(body.clientUuid)) return ok({ ok: true });
    // The day is that of the press, not of its arrival, so a press sent late is matched against
    // its own day.
    const abierto = abiertoEl(diaDe(hora), userId);
    if (body.tipo === 'entrada' && abierto) return refuse(409, 'ya_dentro');
    if (body.tipo === 'salida' && !abierto) return refuse(409, 'sin_entrada_abierta');
    if (abierto) abierto.salida = hora;
    else datos.tramos.push({ userId, entrada: hora, salida: null });
    // Noted only once applied, so a refused press can be sent again with the same id.
    recibidos.add(body.clientUuid);
    return ok({ ok: true });
  });

  return datos;
}) satisfies Area;

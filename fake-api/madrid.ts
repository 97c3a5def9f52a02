/** The platform keeps the school's clock, whatever the zone of the machine on which it runs. */

const WALL = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Madrid',
  dateStyle: 'short',
  timeStyle: 'medium',
});
const HOUR = 3_600_000;

/** 2026-03-10 09:30:00 */
const wall = (date: Date) => WALL.format(date);
const offset = (date: Date) => Math.round((Date.parse(`${wall(date).replace(' ', 'T')}Z`) - +date) / HOUR);

/** 2026-03-10 */
export const diaDe = (date: Date) => wall(date).slice(0, 10);

/** 09:30 */
export const horaDe = (date: Date) => wall(date).slice(11, 16);

/** As the platform's database writes an instant: 2026-03-10 09:30:00+01. */
export const timestamp = (date: Date) => `${wall(date)}+0${offset(date)}`;

/** 2026-03-10T09:30:00+01:00 */
export const isoLocal = (date: Date) => `${timestamp(date).replace(' ', 'T')}:00`;

/** The instant at which Madrid's clocks show a day (2026-03-10) and a time (09:30). */
export function instante(dia: string, hora: string) {
  const asUtc = Date.parse(`${dia}T${hora}:00Z`);
  return Number.isNaN(asUtc) ? new Date(NaN) : new Date(asUtc - offset(new Date(asUtc - HOUR)) * HOUR);
}

export const masDias = (dia: string, dias: number) =>
  new Date(Date.parse(dia) + dias * 24 * HOUR).toISOString().slice(0, 10);

export const diasEntre = (desde: string, hasta: string) =>
  (Date.parse(hasta) - Date.parse(desde)) / (24 * HOUR);

export const masMinutos = (date: Date, minutos: number) => new Date(+date + minutos * 60_000);

/** 0 is Sunday. */
export const diaSemana = (dia: string) => new Date(dia).getUTCDay();

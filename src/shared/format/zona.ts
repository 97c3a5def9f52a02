const CAMPOS = {
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
} as const;

/** What calendar and clock show at a moment in a time zone such as "Europe/Madrid": 2026-03-29 and 03:05. */
export function enZona(moment: Date, timeZone: string): { dia: string; hora: string } {
  const parts = new Intl.DateTimeFormat('en-US', { ...CAMPOS, hourCycle: 'h23', timeZone }).formatToParts(
    moment,
  );
  const part = (type: Intl.DateTimeFormatPartTypes) => parts.find((one) => one.type === type)?.value ?? '';
  // Some engines call midnight 24.
  const hora = part('hour') === '24' ? '00' : part('hour');
  return { dia: `${part('year')}-${part('month')}-${part('day')}`, hora: `${hora}:${part('minute')}` };
}

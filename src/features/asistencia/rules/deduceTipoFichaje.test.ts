/*
 * Checks what a person clocks next against a fixed `AHORA`, so the minutes do not depend on the
 * real clock.
 */
import { deduceTipoFichaje } from './deduceTipoFichaje';

const AHORA = new Date('2026-03-10T10:00:00+01:00');
const entrada = (hora: string) => ({ tipo: 'entrada', hora: `2026-03-10T${hora}+01:00` }) as const;
const SALIDA = { tipo: 'salida', hora: '2026-03-10T09:55:00+01:00' } as const;
const sale = (minutosDesdeEntrada: number, confirmarPronto: boolean) => ({
  tipo: 'salida',
  minutosDesdeEntrada,
  confirmarPronto,
});

// Minutes are rounded down: 09:30:01 is 29 min 59 s before ten, so it counts as 29 and asks first,
// while 09:30:00 gives 30 and does not. The exit at 09:55 is listed ahead of its entry because
// order must not matter there. An unreadable time counts as the minimum, 30, so nobody is asked.
it.each([
  ['nothing yet', [], { tipo: 'entrada' }],
  ['an exit without an entry', [SALIDA], { tipo: 'entrada' }],
  ['an entry and an exit', [SALIDA, entrada('08:00:00')], { tipo: null, motivo: 'completo' }],
  ['an entry a second short of half an hour ago', [entrada('09:30:01')], sale(29, true)],
  ['an entry half an hour ago', [entrada('09:30:00')], sale(30, false)],
  ['two entries: the last in the list', [entrada('08:00:00'), entrada('09:50:00')], sale(10, true)],
  ['an entry in the future', [entrada('10:05:00')], sale(0, true)],
  ['an entry whose time cannot be read', [entrada('pronto')], sale(30, false)],
])('after %s', (_caso, eventos, deducido) => {
  expect(deduceTipoFichaje(eventos, AHORA)).toEqual(deducido);
});

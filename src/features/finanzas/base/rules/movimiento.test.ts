/*
 * Pins the check of a typed payment amount against what is pending, and the account that stays
 * chosen when the accounts on offer change.
 */
import { cuentaVigente, validarMovimiento } from './movimiento';

// The amount is rounded before it meets the ceiling: 120,504 becomes 120.5 and passes, 120,51 does
// not. The amount is judged before the account, so '-5' without an account complains about the
// amount.
test.each([
  ['120,5', -120.5, 1, 120.5],
  ['120,504', 120.5, 1, 120.5],
  ['1.050,25', 2000, 'administrador', 1050.25],
  ['120,51', -120.5, 1, 'No puede superar lo pendiente (120,50 €)'],
  ['0,01', 0, 1, 'No puede superar lo pendiente (0,00 €)'],
  ['', 120.5, null, 'Escribe el importe'],
  ['abc', 120.5, 1, 'Escribe el importe'],
  ['0', 0, 1, 'El importe debe ser mayor que cero'],
  ['-5', 120.5, null, 'El importe debe ser mayor que cero'],
  ['50', 120.5, null, 'Elige la cuenta'],
] as const)('"%s" of %d through %s: %s', (texto, pendiente, cuenta, esperado) => {
  expect(validarMovimiento(texto, pendiente, cuenta)).toEqual(
    typeof esperado === 'number' ? { ok: true, importe: esperado } : { ok: false, motivo: esperado },
  );
});

// A choice still on offer stays. Otherwise a single bank account is taken, even beside the
// administrator, and two or more leave the choice to the user.
test.each([
  ['the only bank account chooses itself', null, [4], true, 4],
  ['of two, none does', null, [4, 5], true, null],
  ['the administrator does where there is no bank', null, [], true, 'administrador'],
  ['nothing on offer', 4, [], false, null],
  ['a choice stays', 5, [4, 5], false, 5],
  ['the administrator stays beside a single bank', 'administrador', [4], true, 'administrador'],
  ['the administrator is no longer offered', 'administrador', [4, 5], false, null],
  ['an account that is gone leaves the only one', 9, [4], false, 4],
] as const)('%s', (_, elegida, ids, conAdministrador, esperada) => {
  const cuentas = ids.map((id) => ({ id }));
  expect(cuentaVigente(elegida, cuentas, conAdministrador)).toBe(esperada);
});

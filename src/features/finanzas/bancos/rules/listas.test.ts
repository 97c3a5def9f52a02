/*
 * Checks when two balances count as different and what a movement's row says, comparing only the
 * fields that each case names.
 */
import { filaMovimiento, saldosDifieren } from './listas';

test.each([
  [100, 99.97, true],
  [100, 100.004, false],
  [100, null, false],
])('a bank balance of %s and a book balance of %s', (banco, contable, difieren) =>
  expect(saldosDifieren(banco, contable)).toBe(difieren),
);

/**
 * The concept is a lone space, so the spoken text of the first case has to fall back to "sin
 * concepto".
 */
const CARGO = { id: 1, fecha: '2026-03-05', concepto: ' ', importe: -100, saldo_posterior: null };

test.each([
  [
    { pct: 0, restante: -100 },
    { marca: null, hablado: '5 mar 2026, sin concepto, -100,00 €, 0 % conciliado' },
  ],
  [
    { pct: 40, restante: -60 },
    { marca: 'quedan 60,00 €', detalle: '5 mar 2026' },
  ],
  [
    { pct: 99, restante: 0.003 },
    { marca: 'Conciliado', conciliado: true },
  ],
  [
    { pct: 0, restante: 0, importe: 0, saldo_posterior: 0 },
    { entrada: true, detalle: '5 mar 2026 · saldo 0,00 €' },
  ],
])('the row of a movement with %j', (datos, fila) =>
  expect(filaMovimiento({ ...CARGO, ...datos })).toMatchObject(fila),
);

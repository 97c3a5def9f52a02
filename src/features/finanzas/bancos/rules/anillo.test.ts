/*
 * Checks how `estadoAnillo` turns a share and a remainder into a percentage, a title and a
 * sentence.
 */
import { estadoAnillo } from './anillo';

// The remainder decides the title: 0.004 left counts as settled at 99, while 0.01 left holds a
// share of 100 down to 99.
test.each([
  [0, -121, 0, 'Sin conciliar', 'Quedan 121,00 €'],
  [-5, 121, 0, 'Sin conciliar', 'Quedan 121,00 €'],
  [59.5, 40.5, 60, 'Conciliado en parte', 'Quedan 40,50 €'],
  [99.6, -40, 99, 'Conciliado en parte', 'Quedan 40,00 €'],
  [100, 0.01, 99, 'Conciliado en parte', 'Quedan 0,01 €'],
  [99, 0.004, 99, 'Conciliado', 'No queda nada por casar.'],
  [120, 0, 100, 'Conciliado', 'No queda nada por casar.'],
])('a share of %d with %d left shows %d', (pct, restante, porcentaje, titulo, texto) => {
  expect(estadoAnillo(pct, restante)).toMatchObject({ porcentaje, titulo, texto });
});

/*
 * Pins the exact sentence that each confirmation builder returns, calling the builder inside the
 * table and comparing plain strings. The rows lean on the fallbacks: blank, null or absent
 * numbers, contacts and concepts must change the wording and leave no gap in the sentence. They
 * also fix the typography, so a change in the shared money or date format shows up here as well.
 */
import {
  textoAnularCobro,
  textoCasar,
  textoConciliarApunte,
  textoDeshacerCasacion,
  textoEmitirRectificativa,
  textoEmitirVenta,
  textoEnviarEmail,
} from './textosConfirmacion';

// The builders run while the table is being built, so one that throws stops the whole file from
// loading instead of failing a single row. The amounts show where a sign is dropped: −12 reads
// 12,00 € when an entry is reconciled, but −5 keeps its sign when a match is undone. That sign is
// the typographic minus, not the hyphen of the input.
test.each([
  [
    textoCasar({ cargo: true, numero: ' A-7 ', contacto: 'Talleres Sur ', importe: 1210.5 }),
    'La factura A-7 de Talleres Sur quedará pagada con este movimiento por 1.210,50 €.',
  ],
  [
    textoCasar({ cargo: false, numero: ' ', contacto: null, importe: 40 }),
    'La factura sin número quedará cobrada con este movimiento por 40,00 €.',
  ],
  [
    textoConciliarApunte({ concepto: ' Comisión ', asientoNumero: 57, apunteId: 9, importe: -12 }),
    'El movimiento quedará conciliado con «Comisión» por 12,00 €.',
  ],
  [
    textoConciliarApunte({ concepto: ' ', asientoNumero: 57, apunteId: 9, importe: 12 }),
    'El movimiento quedará conciliado con el asiento nº 57 por 12,00 €.',
  ],
  [
    textoConciliarApunte({ asientoNumero: ' ', apunteId: 9, importe: 12 }),
    'El movimiento quedará conciliado con el apunte 9 por 12,00 €.',
  ],
  [
    textoDeshacerCasacion({ emitida: false, contacto: 'Talleres Sur', importe: -5 }),
    'Se anula el pago de la factura sin número de Talleres Sur y el movimiento vuelve a quedar pendiente por −5,00 €.',
  ],
  [
    textoDeshacerCasacion({ emitida: true, numero: 'F-1', importe: 5 }),
    'Se anula el cobro de la factura F-1 y el movimiento vuelve a quedar pendiente por 5,00 €.',
  ],
  [
    textoAnularCobro({ importe: 40, fecha: '2026-03-05' }),
    'Se anula el cobro de 40,00 € del 5 mar 2026 y la factura vuelve a quedar pendiente por ese importe.',
  ],
  [
    textoEmitirVenta({ total: 121, cliente: ' ' }),
    'La factura de 121,00 € recibirá el siguiente número de la serie y se contabilizará.',
  ],
  [
    textoEmitirVenta({ total: 121, cliente: 'Ana Ruiz', desdeMovimiento: true }),
    'La factura de 121,00 € a Ana Ruiz recibirá el siguiente número de la serie, se contabilizará y quedará casada con el movimiento del banco.',
  ],
  [
    textoEmitirRectificativa({ total: -121 }),
    'La rectificativa de −121,00 € sobre la factura saldrá con el siguiente número de la serie y se contabilizará.',
  ],
  [
    textoEmitirRectificativa({
      total: -1,
      numeroOriginal: 'F-1',
      numeroPrevisto: 'R-3',
      devolverCobro: true,
    }),
    'La rectificativa de −1,00 € sobre F-1 saldrá con el número R-3 y se contabilizará junto con la devolución del cobro.',
  ],
  [textoEnviarEmail(['a@x.es']), 'Se enviará a a@x.es con la factura en PDF.'],
  [
    textoEnviarEmail(['a@x.es', 'b@x.es', 'c@x.es']),
    'Se enviará a a@x.es, b@x.es y c@x.es con la factura en PDF.',
  ],
])('%#: %s', (texto, esperado) => expect(texto).toBe(esperado));

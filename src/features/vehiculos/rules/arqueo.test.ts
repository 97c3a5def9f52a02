/*
 * Fixes the exact sentences for an odometer photo and for a registered audit, down to the
 * thousands dots and the minus sign.
 */
import { resumenArqueo, textoLecturaFoto, valorPrecargado } from './arqueo';

// A suspected trip counter wins over low confidence when both hold, as with 412. The last row
// shows that 0 is a reading like any other and is preloaded as '0'.
test.each([
  [null, true, 'verificacion', 'No se ha podido leer la cifra en la foto: tecléala tú.', null],
  [
    412,
    true,
    'confianza_baja',
    'En la foto se lee 412 km, pero parece el parcial: comprueba el total.',
    null,
  ],
  [84_214, false, 'confianza_baja', 'En la foto se lee 84.214 km con poca seguridad: compruébala.', null],
  [0, false, 'otro', 'En la foto se lee 0 km. Confirma o corrige.', '0'],
])('a photo read as %s (trip counter: %s, %s)', (valor_ia, parcial_detectado, motivo, texto, cargado) => {
  const lectura = { valor_ia, parcial_detectado, motivo };
  expect([textoLecturaFoto(lectura), valorPrecargado(lectura)]).toEqual([texto, cargado]);
});

// The deviation is taken as given, not worked out from the kilometres. In the third row the audit
// matches, so its 2 anomalies go unmentioned.
test.each([
  [null, 3, true, 0, '.'],
  [84_000, null, false, 0, '.'],
  [84_000, 3, true, 2, ', cuadra con el libro.'],
  [84_000, 15, false, 0, ', +15 km respecto al libro.'],
  [84_000, -40, false, 1, ', −40 km respecto al libro. Salda 1 anomalía.'],
  [84_000, 12_000, false, 3, ', +12.000 km respecto al libro. Salda 3 anomalías.'],
])(
  'an audit against %s that deviates by %s',
  (referencia_km, desviacion, cuadra, anomalias_consolidadas, fin) => {
    const auditoria = { km: 84_015, referencia_km, desviacion, cuadra };
    expect(resumenArqueo({ auditoria, anomalias_consolidadas })).toBe(`Arqueo registrado: 84.015 km${fin}`);
  },
);

/*
 * Proposes what could settle a bank movement: open invoices and free journal lines, with the
 * reasons for each. propuestasDe finds how much is still uncovered, gathers the candidates of both
 * kinds and has clasificar score them by the reasons they meet. A candidate without a reason is
 * dropped. It only reads the books; making the match is left to others.
 */
import { casable, casacionesDe, restanteDe } from './casaciones';
import { euros, pendienteDe, totalDe } from './importes';
import { type Documento, type Movimiento, type Sociedad, terceroDe } from './modelo';
import { coincide } from './respuestas';

/** How far off an amount may be and still be worth a look. */
const CERCA = 5000;

export const documentoBreve = (sociedad: Sociedad, documento: Documento) => ({
  tipo: documento.lado,
  id: documento.id,
  numero: documento.numero,
  total: euros(totalDe(documento)),
  contacto: terceroDe(sociedad, documento)?.nombre ?? null,
});

/** Reasons come weightiest first: each outweighs all those after it. */
function clasificar<T>(candidatos: T[], razones: (uno: T) => Record<string, unknown>) {
  // The order of the keys in razones is the ranking, so moving one changes the results. Equal
  // scores keep the order of the candidates.
  return candidatos
    .map((uno) => {
      const todas = Object.entries(razones(uno));
      // Reads the reasons as binary digits, the first being the highest. Among four, the first
      // alone gives 1000, or 8, and beats the second and third together, 0110, or 6.
      const puntos = todas.reduce((suma, [, vale]) => 2 * suma + (vale ? 1 : 0), 0);
      return { uno, puntos, motivos: todas.filter(([, vale]) => vale).map(([motivo]) => motivo) };
    })
    .filter(({ puntos }) => puntos > 0)
    .sort((a, b) => b.puntos - a.puntos);
}

function facturas(sociedad: Sociedad, movimiento: Movimiento, restante: number) {
  const abiertas = [...sociedad.recibidas, ...sociedad.emitidas].filter((una) => casable(una, movimiento));
  const nombrado = (texto?: string | null) => texto && coincide(texto, movimiento.concepto);
  return clasificar(abiertas, (documento) => {
    // Both sides are compared without sign, in cents, and one cent of difference still counts as
    // the same amount. With 10000 left, a pending 10001 is "Mismo importe", 14000 is "Importe
    // parecido" and 15001 is neither, so it needs its number or name in the concept.
    const distancia = Math.abs(Math.abs(pendienteDe(documento)) - restante);
    return {
      'Mismo importe': distancia <= 1,
      'Número en el concepto': nombrado(documento.numero),
      'Nombre en el concepto': nombrado(terceroDe(sociedad, documento)?.nombre.split(',')[0]),
      'Importe parecido': distancia > 1 && distancia <= CERCA,
    };
  }).map(({ uno, motivos }) => ({
    documento: documentoBreve(sociedad, uno),
    importe_pendiente: euros(pendienteDe(uno)),
    motivos,
  }));
}

function apuntes(sociedad: Sociedad, movimiento: Movimiento) {
  // A positive product means that both amounts have the same sign, so a charge is not offered
  // against an income.
  const libres = sociedad.apuntes.filter(
    ({ cuentaId, movimientoId, importe }) =>
      cuentaId === movimiento.cuentaId &&
      movimientoId === null &&
      importe * movimiento.importe > 0 &&
      Math.abs(importe - movimiento.importe) <= CERCA,
  );
  // Being close is not a reason by itself here: a line that is 4000 cents off and of another date
  // scores 0 and drops out.
  return clasificar(libres, ({ importe, fecha }) => ({
    'Mismo importe': importe === movimiento.importe,
    'Misma fecha': fecha === movimiento.fecha,
  })).map(({ uno, motivos }) => ({
    apunte_id: uno.id,
    concepto: uno.concepto,
    asiento_numero: uno.asiento,
    fecha: uno.fecha,
    cuenta_codigo: sociedad.bancos.find(({ id }) => id === uno.cuentaId)?.cuenta,
    importe: euros(uno.importe),
    motivos,
  }));
}

/** What could settle a movement, best first. */
export function propuestasDe(sociedad: Sociedad, movimiento: Movimiento) {
  const restante = restanteDe(sociedad, movimiento);
  if (restante === 0) return { facturas: [], apuntes: [] };
  // Journal lines are compared with the whole movement, so they are offered only while no invoice
  // has taken a part of it.
  const casado = casacionesDe(sociedad, movimiento).length > 0;
  return {
    facturas: facturas(sociedad, movimiento, restante),
    apuntes: casado ? [] : apuntes(sociedad, movimiento),
  };
}

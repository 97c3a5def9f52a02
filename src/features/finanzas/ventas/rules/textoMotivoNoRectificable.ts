const TEXTOS = new Map([
  ['proforma_no_rectificable', 'Una proforma no se rectifica: no tiene validez fiscal.'],
  ['cannot_rectify_rectificativa', 'Una rectificativa no se puede volver a rectificar.'],
  ['factura_already_rectificated', 'Esta factura ya está rectificada.'],
  ['invalid_state', 'La factura no está emitida: no se puede rectificar en su estado actual.'],
  ['plazo_excedido', 'Ha pasado el plazo para rectificar esta factura.'],
]);

/** Why an invoice cannot be corrected. The platform gives a code or a sentence of its own. */
export const textoMotivoNoRectificable = (motivo: string | null | undefined) =>
  motivo ? (TEXTOS.get(motivo) ?? motivo.replaceAll('_', ' ')) : null;

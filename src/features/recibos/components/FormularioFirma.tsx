/*
 * Shows a receipt's details above a signature pad and hands the drawn signature to its parent. It
 * keeps no state and sends nothing: the parent runs the request and reports it back through
 * `enviando`, which locks the pad and lays a veil with a spinner over the section.
 */
import { StyleSheet, View } from 'react-native';

import { formatCurrency } from '@/shared/format/dinero';
import { maskDni } from '@/shared/format/texto';
import { formatPgFecha } from '@/shared/format/timestamp';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';
import { Cargando } from '@/shared/ui/states/Cargando';
import { signal, space } from '@/shared/ui/theme/tokens';

import type { ReciboPublico } from '../services/firma';
import { Seccion } from './Seccion';

interface FormularioFirmaProps {
  recibo: ReciboPublico;
  /**
   * Must be true for as long as the request runs, or the pad would accept a second signature
   * meanwhile.
   */
  enviando: boolean;
  /**
   * Gets the signature as the string that the pad produces, unchanged.
   */
  onFirma: (firma: string) => void;
}

/** What the receiver is about to sign, and the pad to sign it on. */
export function FormularioFirma({ recibo, enviando, onFirma }: FormularioFirmaProps) {
  // The keys are both the labels on screen and the React keys, and their order here is the order
  // of the lines. The DNI goes through `maskDni` before it is shown.
  const datos = {
    'Nº Recibo': recibo.numero_recibo,
    Fecha: formatPgFecha(recibo.fecha),
    Receptor: recibo.nombre_receptor,
    DNI: maskDni(recibo.dni_receptor),
    Concepto: recibo.concepto,
  };
  // Kept out of `datos` because it is a styled element and not plain text; it closes the list as a
  // line of its own.
  const importe = (
    <Text variant="title" figures style={styles.importe}>
      {formatCurrency(recibo.importe)}
    </Text>
  );
  return (
    <>
      <Seccion title="Datos del Recibo">
        {/* Whoever signs should see that a line is blank: `FilaDato` would leave it out. */}
        {Object.entries(datos).map(([label, value], i) => (
          <FilaDato key={label} divider={i > 0} label={label} value={value || <View />} />
        ))}
        <FilaDato divider label="Importe" value={importe} />
      </Seccion>
      <Seccion title="Firma Digital">
        <Text variant="caption" tone="muted" style={styles.pista}>
          Dibuje su firma en el recuadro. Al firmar, confirma la recepción del importe indicado.
        </Text>
        <SignaturePad disabled={enviando} onSignature={onFirma} />
        {enviando ? (
          <View style={[StyleSheet.absoluteFill, styles.velo]}>
            <Cargando text="Enviando firma..." />
          </View>
        ) : null}
      </Seccion>
      <Text variant="caption" tone="muted" style={styles.declaracion}>
        Al firmar este documento, declaro haber recibido la cantidad indicada en concepto del motivo
        especificado.
      </Text>
    </>
  );
}

/**
 * The veil is slightly see-through, so the signature still shows faintly beneath it while it is
 * sent.
 */
const styles = StyleSheet.create({
  importe: { color: signal.good },
  pista: { marginBottom: space.m },
  velo: { backgroundColor: 'rgba(255, 255, 255, 0.9)' },
  declaracion: { textAlign: 'center' },
});

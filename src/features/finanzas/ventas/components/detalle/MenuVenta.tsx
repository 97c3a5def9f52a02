/*
 * Shows the menu of a sale, with its state at the foot. A choice is not run at once: it is put in
 * a ref, the parent is asked to close the sheet, and the stored action runs when the sheet reports
 * that it has closed. Actions that are not allowed are missing, and for the corrective invoice a
 * line of text can say why.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import {
  etiquetaEstado,
  HojaInferior,
  MOTIVO_NO_FACTURAR,
  Opcion,
  useEscrituraDisponible,
} from '@/features/finanzas/base';
import { unir } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { textoMotivoNoRectificable } from '../../rules/textoMotivoNoRectificable';
import { tituloVenta } from '../../rules/textosVenta';
import type { Venta } from '../../services/registros';

interface MenuVentaProps {
  visible: boolean;
  venta: Venta;
  estado: string;
  onClose: () => void;
  onCompartir: () => void;
  /** Each of these is left out while it is not allowed. */
  onEmail?: () => void;
  onRectificar?: () => void;
}

export function MenuVenta({
  visible,
  venta,
  estado,
  onClose,
  onCompartir,
  onEmail,
  onRectificar,
}: MenuVentaProps) {
  const { motivo } = useEscrituraDisponible();
  // An iPhone takes the share sheet away with the menu's window, so a choice waits until that has gone.
  const elegida = useRef<() => void>(null);
  // Explains an absent corrective option. If the sale itself could be corrected, the obstacle lies
  // elsewhere: the reason why writing is blocked, or else the lack of permission to invoice. If it
  // could not, the sale's own reason is put into words. It is shown only when onRectificar is
  // missing.
  const sinRectificar = venta.puede_rectificar
    ? (motivo ?? MOTIVO_NO_FACTURAR)
    : textoMotivoNoRectificable(venta.motivo_no_rectificable);

  function elegir(accion: () => void) {
    elegida.current = accion;
    onClose();
  }

  // Also runs when the sheet is dismissed without a choice; the ref is then null and nothing
  // happens. Clearing it afterwards keeps a later dismissal from repeating the former action.
  function alCerrarse() {
    elegida.current?.();
    elegida.current = null;
  }

  return (
    <HojaInferior visible={visible} title={tituloVenta(venta)} onClose={onClose} onClosed={alCerrarse}>
      <Opcion icono="share-2" texto="Compartir PDF" onPress={() => elegir(onCompartir)} />
      {onEmail ? <Opcion icono="mail" texto="Enviar por email" onPress={() => elegir(onEmail)} /> : null}
      {onRectificar ? (
        <Opcion
          icono="corner-up-left"
          texto="Crear rectificativa"
          detalle="Anula total o parcialmente esta factura con una rectificativa"
          onPress={() => elegir(onRectificar)}
        />
      ) : null}
      {!onRectificar && sinRectificar ? <LineaAviso tone="muted">{sinRectificar}</LineaAviso> : null}
      <Text variant="caption" tone="muted" style={styles.estado}>
        {unir(etiquetaEstado(estado), venta.luz_contable && etiquetaEstado(venta.luz_contable))}
      </Text>
    </HojaInferior>
  );
}

const styles = StyleSheet.create({ estado: { textAlign: 'center' } });

/*
 * Lists the attachments of a purchase and lets the user add another. The add button opens
 * OrigenSheet, and the origin chosen there goes to anadirAdjunto. The same hook, useAdjuntar,
 * tells when the button shows its progress and when it is blocked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SeccionDocumento } from '@/features/finanzas/base';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { useAdjuntar } from '../../hooks/useAdjuntar';
import type { Recibida } from '../../services/registros';
import { OrigenSheet } from '../captura/OrigenSheet';

/** The names of a purchase's files, and adding more. They are opened above, beside the original. */
export function AdjuntosCompra({ compra, puedeAdjuntar }: { compra: Recibida; puedeAdjuntar: boolean }) {
  const [eligiendo, setEligiendo] = useState(false);
  const { anadirAdjunto, subiendo, ocupado } = useAdjuntar(compra.id);
  // The first attachment is taken as the original, so the order of the list matters. An empty list
  // leaves original undefined, and its row still appears with the name "Original".
  const [original, ...otros] = compra.adjuntos;

  // ocupado blocks the button while subiendo only changes its icon, so it can be blocked without
  // showing progress.
  const anadir = (
    <Button
      size="sm"
      variant="ghost"
      icon="plus"
      accessibilityLabel="Añadir adjunto"
      accessibilityHint="Cámara, galería o PDF"
      loading={subiendo && 'icon'}
      disabled={ocupado}
      onPress={() => setEligiendo(true)}
    >
      Añadir
    </Button>
  );

  // Files without a name are numbered from 2, because the original is the first: i = 0 gives
  // "Adjunto 2". OrigenSheet stays mounted even when hidden, since it reports the choice only
  // after it has closed.
  return (
    <SeccionDocumento titulo="Adjuntos" right={puedeAdjuntar ? anadir : null}>
      <Adjunto nombre={original?.nombre ?? 'Original'} detalle="Original de la factura" />
      {otros.map(({ file_id, nombre, tipo }, i) => (
        <Adjunto key={file_id} nombre={nombre ?? `Adjunto ${i + 2}`} detalle={tipo} borde />
      ))}
      {otros.length === 0 ? (
        <Text variant="caption" tone="muted" style={[styles.fila, styles.borde]}>
          Las páginas extra o los justificantes se abren arriba, junto al original.
        </Text>
      ) : null}
      <OrigenSheet
        visible={eligiendo}
        titulo="Añadir adjunto"
        onClose={() => setEligiendo(false)}
        onElegir={anadirAdjunto}
      />
    </SeccionDocumento>
  );
}

/**
 * A null detalle leaves out the second line. borde draws the hairline above a row, which the first
 * row goes without.
 */
const Adjunto = ({ nombre, detalle, borde }: { nombre: string; detalle: string | null; borde?: boolean }) => (
  <View style={[styles.fila, styles.adjunto, borde && styles.borde]}>
    <Icono name="paperclip" size={18} color={slate[500]} />
    <View style={styles.textos}>
      <Text numberOfLines={1}>{nombre}</Text>
      {detalle ? (
        <Text variant="caption" tone="muted">
          {detalle}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  fila: { paddingVertical: space.s },
  adjunto: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  borde: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  textos: { flex: 1 },
});

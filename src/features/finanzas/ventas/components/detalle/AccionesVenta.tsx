/*
 * Draws the buttons of a sale: the collection on top, then a row with the PDF actions and the
 * email. It holds no state: what is allowed arrives as a callback that is present or absent, and
 * what is running arrives in one value. A press only calls back to the parent.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { euros } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { accent, space } from '@/shared/ui/theme/tokens';

import type { AccionPdf } from '../../hooks/usePdfVenta';

interface AccionesVentaProps {
  pendiente: number;
  /**
   * Names the one PDF action in progress. With 'ver', that button shows a spinner and is disabled
   * while 'compartir' can still be pressed; null leaves both free.
   */
  ocupado: AccionPdf | null;
  onPdf: (accion: AccionPdf) => void;
  /** Each of these is left out while it is not allowed. */
  onCobrar?: () => void;
  onEmail?: () => void;
}

export const AccionesVenta = ({ pendiente, ocupado, onPdf, onCobrar, onEmail }: AccionesVentaProps) => (
  <View style={styles.bloque}>
    {onCobrar ? (
      <Button
        size="lg"
        icon="plus-circle"
        accessibilityHint={`Pendiente ${euros(pendiente)}`}
        onPress={onCobrar}
      >
        Registrar cobro
      </Button>
    ) : null}
    <View style={styles.fila}>
      <Accion icono="file-text" texto="Ver PDF" ocupado={ocupado === 'ver'} onPress={() => onPdf('ver')} />
      <Accion
        icono="share-2"
        texto="Compartir"
        ocupado={ocupado === 'compartir'}
        onPress={() => onPdf('compartir')}
      />
      {onEmail ? <Accion icono="mail" texto="Email" onPress={onEmail} /> : null}
    </View>
  </View>
);

interface AccionProps {
  icono: NombreIcono;
  texto: string;
  /**
   * Left out by the email button, which therefore never shows a spinner here.
   */
  ocupado?: boolean;
  onPress: () => void;
}

/**
 * While busy, the spinner takes the place of the icon and the press is disabled, but the text
 * stays.
 */
const Accion = ({ icono, texto, ocupado = false, onPress }: AccionProps) => (
  <View style={styles.hueco}>
    <CardPulsable label={texto} disabled={ocupado} onPress={onPress} style={styles.accion}>
      {ocupado ? (
        <ActivityIndicator size="small" color={accent} />
      ) : (
        <Icono name={icono} size={20} color={accent} />
      )}
      <Text variant="caption" strong numberOfLines={1} adjustsFontSizeToFit>
        {texto}
      </Text>
    </CardPulsable>
  </View>
);

/**
 * The flex of each slot splits the row evenly, so two buttons take a half each and three a third.
 */
const styles = StyleSheet.create({
  bloque: { gap: space.s },
  fila: { flexDirection: 'row', gap: space.s },
  hueco: { flex: 1 },
  accion: { alignItems: 'center', gap: space.xs, paddingVertical: space.m, paddingHorizontal: space.xs },
});

/*
 * Draws a pressable row with an icon, a title and optional lines of detail. With aviso set, the
 * icon, the title and the background change to the warning colours together.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

interface AccesoProps {
  icon: NombreIcono;
  titulo: string;
  /**
   * Empty strings are left out: ['', 'Dos'] draws one line. The text is also the React key, so the
   * entries of one row must differ.
   */
  detalles?: string[];
  /** Something waits there. */
  aviso?: boolean;
  /**
   * Not read here: label, hint and onPress reach Fila through the rest of the props.
   */
  label?: string;
  hint?: string;
  onPress: () => void;
}

/** A row of the home that leads to another screen. */
export const Acceso = ({ icon, titulo, detalles = [], aviso = false, ...fila }: AccesoProps) => (
  <Fila {...fila} style={aviso && styles.aviso}>
    <Icono name={icon} color={aviso ? tone.warning : tone.navy} />
    <View style={styles.textos}>
      <Text strong tone={aviso ? 'warning' : 'ink'}>
        {titulo}
      </Text>
      {detalles.filter(Boolean).map((detalle) => (
        <Text key={detalle} variant="caption" tone="muted" numberOfLines={1}>
          {detalle}
        </Text>
      ))}
    </View>
  </Fila>
);

const styles = StyleSheet.create({
  textos: { flex: 1 },
  aviso: { borderColor: tone.warningSoft, backgroundColor: tone.warningSoft },
});

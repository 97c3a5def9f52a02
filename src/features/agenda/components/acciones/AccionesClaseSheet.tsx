/*
 * Shows a bottom sheet with a title and a list of actions, each drawn as a row. The parent owns
 * `visible` and supplies the actions; a tap closes the sheet first and then runs the action.
 * Content and visibility are read separately, so that the sheet can keep its text while it closes.
 */
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

export interface AccionHoja {
  /**
   * Used as the React key, so it must be unique within one sheet.
   */
  clave: string;
  icono: NombreIcono;
  titulo: string;
  descripcion?: string;
  /** "gris" marks a secondary action. */
  tono?: 'gris';
  /** Runs after `onClose`: it must carry what it acts on. */
  onPress: () => void;
}

interface AccionesClaseSheetProps {
  visible: boolean;
  titulo: string;
  subtitulo?: string;
  acciones: AccionHoja[];
  onClose: () => void;
}

/**
 * The grey tone changes only the icon and its box; the texts look the same in both cases.
 */
function FilaAccion({ accion, onPress }: { accion: AccionHoja; onPress: () => void }) {
  const gris = accion.tono === 'gris';
  return (
    <Fila onPress={onPress}>
      <View style={[styles.box, gris && styles.grey]}>
        <Icono name={accion.icono} color={gris ? slate[600] : tone.navy} />
      </View>
      <View style={styles.texts}>
        <Text strong>{accion.titulo}</Text>
        {accion.descripcion ? (
          <Text variant="caption" tone="muted">
            {accion.descripcion}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

/** A sheet of things to do with a class. On its way out it goes on showing what it showed last. */
export function AccionesClaseSheet(props: AccionesClaseSheetProps) {
  const { visible, onClose } = props;
  // Hidden, it passes null and gets the last visible props back, so a parent that empties
  // `acciones` on closing does not blank the sheet as it slides away. The final `?? props` covers
  // a sheet that has not been shown yet.
  const { titulo, subtitulo, acciones } = useLastPresent(visible ? props : null) ?? props;

  function elegir(accion: AccionHoja) {
    // The second of two taps finds the sheet sliding away.
    if (!visible) return;
    // Closing comes first, so that whatever `onPress` sets, such as another sheet to open, is not
    // undone by what `onClose` resets.
    onClose();
    accion.onPress();
  }

  return (
    <Hoja
      visible={visible}
      label={titulo}
      onClose={onClose}
      footer={
        <Button size="lg" fullWidth variant="ghost" accent={tone.navy} onPress={onClose}>
          Cancelar
        </Button>
      }
    >
      <View style={styles.head}>
        <Text variant="title" accessibilityRole="header" numberOfLines={1}>
          {titulo}
        </Text>
        {subtitulo ? <Text tone="muted">{subtitulo}</Text> : null}
      </View>
      {acciones.map((accion) => (
        <FilaAccion key={accion.clave} accion={accion} onPress={() => elegir(accion)} />
      ))}
    </Hoja>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the fixed 40-point box, so long descriptions
 * wrap.
 */
const styles = StyleSheet.create({
  head: { gap: space.xs },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.m,
    backgroundColor: '#e0e7ff',
  },
  grey: { backgroundColor: slate[200] },
  texts: { flex: 1 },
});

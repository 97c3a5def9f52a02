/*
 * Draws one paper as a tile with its name and an optional note, and turns its state into look,
 * spoken label and whether it can be pressed. It keeps no state: what a press does, and how long
 * it counts as opening, is up to the parent.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { EstadoPapel } from '../../rules/papeles';

interface BotonPapelProps {
  /**
   * `activo` wins over `subible`: a paper that is both is drawn and announced as one to view.
   */
  papel: EstadoPapel;
  /** The small line below it. */
  nota: string | null;
  /**
   * Shows a spinner in the tile and marks the button busy, but does not disable it.
   */
  abriendo: boolean;
  /**
   * The same callback serves viewing and uploading, so the parent must tell them apart by `papel`.
   * It is not called for an absent paper, whose button is disabled.
   */
  onPress: () => void;
}

/** One of a vehicle's papers: there to be shown, to be uploaded, or neither. */
export function BotonPapel({ papel, nota, abriendo, onPress }: BotonPapelProps) {
  const { etiqueta, icono, activo, subible, porCompletar } = papel;
  // Neither to view nor to upload: a paper labelled 'Seguro' would read 'Seguro: sin subir',
  // against 'Ver seguro' or 'Subir seguro'. It keeps its own icon in grey; the camera is for
  // uploads.
  const ausente = !activo && !subible;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={
        ausente ? `${etiqueta}: sin subir` : `${activo ? 'Ver' : 'Subir'} ${etiqueta.toLowerCase()}`
      }
      aria-busy={abriendo}
      disabled={ausente}
      onPress={onPress}
      style={({ pressed }) => [styles.boton, pressed && styles.pulsado]}
    >
      <View style={[styles.baldosa, activo ? styles.presente : subible && styles.subible]}>
        {abriendo ? (
          <ActivityIndicator size="small" color={tone.white} />
        ) : (
          <Icono
            name={activo || ausente ? `material:${icono}` : 'camera'}
            size={26}
            color={activo ? tone.white : subible ? tone.navy : slate[400]}
          />
        )}
      </View>
      <Text
        variant="caption"
        strong
        tone={ausente ? 'muted' : 'ink'}
        numberOfLines={2}
        maxFontSizeMultiplier={1.15}
        style={styles.texto}
      >
        {etiqueta}
      </Text>
      {nota ? (
        <Text
          variant="caption"
          strong={porCompletar}
          tone={porCompletar ? 'warning' : 'muted'}
          style={styles.nota}
        >
          {nota}
        </Text>
      ) : null}
    </Pressable>
  );
}

/**
 * `presente` and `subible` must follow `baldosa` in the style array, since they override its grey
 * background.
 */
const styles = StyleSheet.create({
  boton: { flex: 1, alignItems: 'center', maxWidth: 140 },
  pulsado: { opacity: 0.7 },
  baldosa: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    marginBottom: space.xs,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  presente: { backgroundColor: tone.navy },
  subible: { borderWidth: 1, borderStyle: 'dashed', borderColor: tone.navy, backgroundColor: tone.white },
  texto: { textAlign: 'center' },
  nota: { fontSize: 11, lineHeight: 16, textAlign: 'center' },
});

/*
 * Lays out the quick actions of a class as a row of round icons with a caption below each. The
 * parent decides what is offered by passing or leaving out a handler; `BarraAcciones` hands each
 * one on unchecked, and `Accion` draws nothing when it gets none.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

/** An action that is left out is not offered. */
interface BarraAccionesProps {
  onFirmar?: () => void;
  /**
   * The only handler that is required, so copying is on offer in every state of the class.
   */
  onCopiar: () => void;
  onAnular?: () => void;
  onNoPresentado?: () => void;
}

export const BarraAcciones = ({ onFirmar, onCopiar, onAnular, onNoPresentado }: BarraAccionesProps) => (
  <View style={styles.barra}>
    <Accion icon="edit-3" tinte="success" accessibilityLabel="Firmar asistencia" onPress={onFirmar}>
      Firmar
    </Accion>
    <Accion
      icon="copy"
      tinte="navy"
      accessibilityLabel="Copiar a otro día"
      accessibilityHint="Duplica esta clase en otra fecha"
      onPress={onCopiar}
    >
      Copiar
    </Accion>
    <Accion
      icon="x-circle"
      tinte="danger"
      accessibilityLabel="Cancelar clase"
      accessibilityHint="Abre el cuadro para indicar el motivo de cancelación"
      onPress={onAnular}
    >
      Anular
    </Accion>
    <Accion
      icon="user-x"
      tinte="warning"
      accessibilityLabel="Marcar no presentado"
      accessibilityHint="El alumno no acudió a la clase"
      onPress={onNoPresentado}
    >
      No presentado
    </Accion>
  </View>
);

interface AccionProps extends Pick<PressableProps, 'accessibilityLabel' | 'accessibilityHint' | 'onPress'> {
  icon: NombreIcono;
  /**
   * Each name needs a partner ending in `Soft` among the tones: 'danger' colours the icon and the
   * caption with `tone.danger` and the circle with `tone.dangerSoft`. A new tint must have both.
   */
  tinte: 'success' | 'navy' | 'danger' | 'warning';
  children: string;
}

function Accion({ icon, tinte, children, ...props }: AccionProps) {
  // The handler stays inside `props`, so this check and the spread onto the `Pressable` use the
  // same one.
  if (!props.onPress) return null;
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => [styles.accion, pressed && styles.pressed]}
    >
      <View style={[styles.circulo, { backgroundColor: tone[`${tinte}Soft`] }]}>
        <Icono name={icon} color={tone[tinte]} />
      </View>
      <Text
        variant="caption"
        strong
        maxFontSizeMultiplier={1.15}
        style={[styles.texto, { color: tone[tinte] }]}
      >
        {children}
      </Text>
    </Pressable>
  );
}

/**
 * The actions may shrink on a narrow screen, but not below 60 each, so four of them need at least
 * 240. Half of `touchTarget` as radius makes the square a circle.
 */
const styles = StyleSheet.create({
  barra: { flexDirection: 'row', justifyContent: 'space-around' },
  accion: { flexShrink: 1, alignItems: 'center', gap: space.xs, minWidth: 60 },
  pressed: { opacity: 0.6 },
  circulo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchTarget,
    height: touchTarget,
    borderRadius: touchTarget / 2,
  },
  texto: { textAlign: 'center' },
});

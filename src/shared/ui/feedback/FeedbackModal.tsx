/*
 * Turns a `Feedback` object into a dialog with an icon, a title, an optional message and buttons.
 * The parent owns the state: the dialog is visible while `feedback` is set, and `onClose` has to
 * clear it. The content is drawn from the last feedback that was present, so the words and colours
 * stay in place during the fade, when the prop is already null.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';

import { Button } from '../basics/Button';
import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { SegundoToque } from '../layers/SegundoToque';
import { Ventana } from '../layers/Ventana';
import { slate, space } from '../theme/tokens';

/**
 * `color` paints the icon and the buttons, `tint` the circle behind the icon. The keys are the
 * variants that a `Feedback` may name, so a new look is added here alone.
 */
const LOOKS = {
  success: { color: '#16a34a', tint: '#dcfce7', icon: 'check-circle' },
  error: { color: '#dc2626', tint: '#fee2e2', icon: 'alert-circle' },
  info: { color: '#2563eb', tint: '#dbeafe', icon: 'info' },
  warning: { color: '#d97706', tint: '#fef3c7', icon: 'alert-triangle' },
} as const;

interface FeedbackAction {
  /**
   * Also the React key of its button, so two actions of one feedback need different labels.
   */
  label: string;
  /**
   * When it is left out, the button is drawn as primary.
   */
  style?: 'primary' | 'secondary';
  /** Closing the dialog is part of its job. */
  onPress: () => void;
}

export interface Feedback {
  variant: keyof typeof LOOKS;
  /**
   * Also names the window for a screen reader and keys `SegundoToque`, which is mounted anew when
   * the title changes.
   */
  title: string;
  message?: string;
  /** "Aceptar" when there are none. */
  actions?: FeedbackAction[];
}

interface FeedbackModalProps {
  /** Shown while there is one. */
  feedback: Feedback | null;
  onClose: () => void;
  /** It has faded out. */
  onClosed?: () => void;
}

/** Says in the middle of the screen how something went, and what can be done next. */
export default function FeedbackModal({ feedback, onClose, onClosed }: FeedbackModalProps) {
  const shown = useLastPresent(feedback);
  // Nothing has been shown yet, so there is nothing to fade out either.
  if (!shown) return null;
  const { color, tint, icon } = LOOKS[shown.variant];
  // An empty list counts as none, so there is at least one button to leave by.
  const actions = shown.actions?.length ? shown.actions : [{ label: 'Aceptar', onPress: onClose }];
  return (
    <Ventana visible={feedback !== null} onClose={onClose} onClosed={onClosed} label={shown.title}>
      <ScrollView contentContainerStyle={styles.content} alwaysBounceVertical={false}>
        <View style={[styles.circle, { backgroundColor: tint }]}>
          <Icono name={icon} size={28} color={color} />
        </View>
        <Text variant="title" accessibilityRole="header" style={styles.centred}>
          {shown.title}
        </Text>
        {shown.message ? (
          <Text tone="muted" style={styles.centred}>
            {shown.message}
          </Text>
        ) : null}
        <View style={styles.actions}>
          {actions.map(({ label, style, onPress }: FeedbackAction) => (
            <Button
              key={label}
              size="lg"
              accent={color}
              variant={style === 'secondary' ? 'ghost' : 'primary'}
              style={[styles.action, style === 'secondary' && styles.secondary]}
              // While it fades out, its buttons have been answered.
              onPress={feedback ? () => onPress() : undefined}
            >
              {label}
            </Button>
          ))}
        </View>
      </ScrollView>
      <SegundoToque key={shown.title} />
    </Ventana>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.s, padding: space.xl },
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    marginBottom: space.xs,
    borderRadius: 28,
  },
  centred: { textAlign: 'center' },
  actions: { gap: space.s, marginTop: space.l },
  action: { padding: space.s },
  secondary: { borderWidth: 1, borderColor: slate[300] },
});

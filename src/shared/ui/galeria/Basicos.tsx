/*
 * Draws samples of the basic pieces side by side, so that their looks can be compared on one
 * screen. The lists at the top drive it: each entry becomes one sample, and nothing here holds
 * state or answers a tap.
 */
import { View } from 'react-native';

import { Button, type ButtonProps } from '../Button';
import { Icono, type NombreIcono } from '../Icono';
import { IconoCoche } from '../IconoCoche';
import { Text, type TextProps } from '../Text';
import { accent, space } from '../tokens';

/**
 * The type checks that each entry is a real variant, but not that the list is complete: one added
 * to `Text` shows up here only when it is entered by hand.
 */
const TEXTS: NonNullable<TextProps['variant']>[] = ['display', 'title', 'headline', 'body', 'caption'];
const TONES: NonNullable<TextProps['tone']>[] = ['ink', 'muted', 'accent', 'danger', 'success', 'warning'];
const VARIANTS: NonNullable<ButtonProps['variant']>[] = [
  'primary',
  'secondary',
  'outline',
  'ghost',
  'destructive',
];
const ICONS: NombreIcono[] = ['camera', 'settings', 'refresh-cw', 'calendar', 'map-pin', 'alert-triangle'];

export function Basicos() {
  // Without `as const` the values would widen to `string`, which the style types of `View` do not
  // accept.
  const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s } as const;
  // Each button variant gets a row of four: small, plain, loading and disabled.
  return (
    <>
      <View>
        {TEXTS.map((variant) => (
          <Text key={variant} variant={variant}>
            Clase práctica, 1.234,50 €
          </Text>
        ))}
      </View>
      <View style={row}>
        {TONES.map((tone) => (
          <Text key={tone} tone={tone} strong>
            {tone}
          </Text>
        ))}
      </View>
      <View style={row}>
        {ICONS.map((name) => (
          <Icono key={name} name={name} color={accent} />
        ))}
        <IconoCoche />
        <IconoCoche size={32} />
      </View>
      {VARIANTS.map((variant) => (
        <View key={variant} style={row}>
          <Button variant={variant} size="sm">
            Pequeño
          </Button>
          <Button variant={variant}>{variant}</Button>
          <Button variant={variant} loading>
            Guardando
          </Button>
          <Button variant={variant} disabled>
            No
          </Button>
        </View>
      ))}
      <Button size="lg" fullWidth>
        Iniciar sesión
      </Button>
    </>
  );
}

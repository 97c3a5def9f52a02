/*
 * Lays out the basic interface pieces with fixed sample data: texts, icons, buttons, badges, an
 * option row and the camera trigger. The constant lists drive the repeated blocks, so adding a
 * value to one adds a sample on screen. No state is kept, and the press handlers that are passed
 * do nothing.
 */
import { View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button, type ButtonProps } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text, type TextProps } from '@/shared/ui/basics/Text';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { FilaOpcion } from '@/shared/ui/feedback/FilaOpcion';
import { accent, space, tone as tones } from '@/shared/ui/theme/tokens';

/**
 * NonNullable takes undefined out of the prop's type, so the entries must be real variants. A
 * misspelt name fails to compile, but a variant newly added to Text does not appear here until it
 * is listed.
 */
const TEXTS: NonNullable<TextProps['variant']>[] = ['display', 'title', 'headline', 'body', 'caption'];
/**
 * Each tone is both the prop and the visible word, so a sample names itself.
 */
const TONES: NonNullable<TextProps['tone']>[] = ['ink', 'muted', 'accent', 'danger', 'success', 'warning'];
/**
 * Every entry yields a row of four buttons: small, normal, loading and disabled. The five entries
 * therefore draw twenty, before the two large buttons that follow.
 */
const VARIANTS: NonNullable<ButtonProps['variant']>[] = [
  'primary',
  'secondary',
  'outline',
  'ghost',
  'destructive',
];
/**
 * The names also serve as React keys, so a list like this must not contain duplicates.
 */
const ICONS: NombreIcono[] = ['camera', 'settings', 'refresh-cw', 'calendar', 'map-pin', 'alert-triangle'];

export function Basicos() {
  // Without 'as const', 'row' and 'wrap' would widen to string and no longer fit the style type of
  // View.
  const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s } as const;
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
      <Button size="lg" icon="check" loading="icon">
        Guardando
      </Button>
      <Button size="lg" fullWidth>
        Iniciar sesión
      </Button>
      <View style={row}>
        <BotonIcono icon="edit-2" label="Editar" />
        <BotonIcono icon="trash-2" label="Borrar" disabled />
        <Insignia icon="check" color={tones.success} background={tones.successSoft}>
          Firmada
        </Insignia>
        <Insignia icon="clock" color={tones.warning} background={tones.warningSoft}>
          Pendiente
        </Insignia>
        <Insignia icon="x" color={tones.danger} background={tones.dangerSoft}>
          Anulada
        </Insignia>
      </View>
      <FilaOpcion
        opcion={{ icon: 'file-text', label: 'Papeles del vehículo', sub: 'ITV, seguro y permiso' }}
        onPress={() => undefined}
      />
      <View style={row}>
        <Disparador loading={false} onPress={() => undefined} />
        <Disparador loading onPress={() => undefined} />
      </View>
    </>
  );
}

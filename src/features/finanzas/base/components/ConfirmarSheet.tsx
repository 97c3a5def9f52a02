/*
 * Asks for confirmation in a sheet that holds an icon, a title, a text and two or three buttons.
 * The caller owns the state: it shows the sheet through `visible`, runs the action from
 * `onConfirmar` and reports progress through `ocupado`. Nothing here hides the sheet after a
 * press, so the caller has to do that too. The cancel button and the sheet's own closing both end
 * in `onCancelar`.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { HojaInferior } from './HojaInferior';

/**
 * The question alone, without the state of the sheet, so that a caller can hold it as one value
 * and spread it into the component.
 */
export interface PeticionConfirmar {
  icono: NombreIcono;
  titulo: string;
  texto: string;
  confirmar: string;
  cancelar?: string;
  /** What it does destroys something, or cannot be undone. */
  peligro?: boolean;
  /** A second way out, between the two buttons. */
  secundaria?: { texto: string; onPress: () => unknown };
  onConfirmar: () => unknown;
}

interface ConfirmarSheetProps extends PeticionConfirmar {
  /**
   * Left out, it reaches `HojaInferior` as undefined and takes the default there, which is true: a
   * sheet that is simply mounted is open.
   */
  visible?: boolean;
  /** The action runs: there is no way out. */
  ocupado?: boolean;
  onCancelar: () => void;
  /** It has slid away. */
  onCerrada?: () => void;
}

/** The question before a write. */
export function ConfirmarSheet({
  visible,
  icono,
  titulo,
  texto,
  confirmar,
  cancelar = 'Cancelar',
  peligro = false,
  ocupado = false,
  secundaria,
  onConfirmar,
  onCancelar,
  onCerrada,
}: ConfirmarSheetProps) {
  const color = peligro ? signal.bad : colors.primary;
  // While `ocupado` is set, the confirm button shows its loading state and the other two are
  // disabled, so the question cannot be answered a second way during the write.
  const botones = (
    <>
      <Button size="lg" accent={color} aria-label={confirmar} loading={ocupado} onPress={() => onConfirmar()}>
        {confirmar}
      </Button>
      {secundaria ? (
        <Button size="lg" variant="outline" disabled={ocupado} onPress={() => secundaria.onPress()}>
          {secundaria.texto}
        </Button>
      ) : null}
      <Button size="lg" variant="ghost" disabled={ocupado} onPress={onCancelar}>
        {cancelar}
      </Button>
    </>
  );
  return (
    <HojaInferior
      visible={visible}
      label={titulo}
      loading={ocupado}
      footer={botones}
      onClose={onCancelar}
      onClosed={onCerrada}
    >
      <View style={[styles.circulo, { backgroundColor: peligro ? tone.dangerSoft : tone.navySoft }]}>
        <Icono name={icono} size={26} color={color} />
      </View>
      <Text variant="title" accessibilityRole="header" style={styles.centrado}>
        {titulo}
      </Text>
      <Text tone="muted" style={styles.centrado}>
        {texto}
      </Text>
    </HojaInferior>
  );
}

const styles = StyleSheet.create({
  circulo: { alignSelf: 'center', padding: space.l, borderRadius: 32 },
  centrado: { textAlign: 'center' },
});

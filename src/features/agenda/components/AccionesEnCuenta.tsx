/*
 * Adds two rows to the account sheet, for the instructor's requests and settings. Neither
 * navigates by itself: both pass their route to `onOpen`, which leaves the sheet's owner in charge
 * of opening it.
 */
import { StyleSheet, View } from 'react-native';

import { FilaAccion } from '@/features/cuenta';
import { hasta99 } from '@/shared/format/numero';
import type { AccountRowsProps } from '@/shared/session/accountRows';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { useSolicitudesPendientes } from '../hooks/solicitudes/useSolicitudesPendientes';

/** What an instructor can do from the account sheet. */
export default function AccionesEnCuenta({ onOpen }: AccountRowsProps) {
  // Feeds both the badge and the spoken label. With 3 pending, the label reads "Mis solicitudes, 3
  // pendientes"; with 0 there is no badge and the label is left undefined. Only the badge goes
  // through `hasta99`.
  const pendientes = useSolicitudesPendientes();
  return (
    <>
      <FilaAccion
        icon="calendar"
        texto="Mis solicitudes"
        label={pendientes > 0 ? `Mis solicitudes, ${pendientes} pendientes` : undefined}
        onPress={() => onOpen('/(app)/(profesor)/mis-solicitudes')}
      >
        {pendientes > 0 ? (
          <View style={styles.badge}>
            <Text variant="caption" strong figures tone="warning">
              {hasta99(pendientes)}
            </Text>
          </View>
        ) : null}
      </FilaAccion>
      <FilaAccion
        icon="settings"
        texto="Configuración"
        onPress={() => onOpen('/(app)/(profesor)/configuracion')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 28,
    alignItems: 'center',
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: tone.warningSoft,
  },
});

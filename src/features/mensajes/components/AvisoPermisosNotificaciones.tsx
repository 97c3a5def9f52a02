/*
 * Shows a warning line when notifications are refused and the app can no longer ask for them
 * itself. The permission is read on mounting and again whenever the app returns to the foreground,
 * and a tap opens the system settings.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { onForeground } from '@/shared/hooks/onForeground';
import { useListener } from '@/shared/hooks/useListener';
import { externalLinks } from '@/shared/native-safe/external-links';
import { pushMessages } from '@/shared/native-safe/push-messages';
import { Icono } from '@/shared/ui/basics/Icono';
import { showToast } from '@/shared/ui/feedback/showToast';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { space, tone } from '@/shared/ui/theme/tokens';

/**
 * Refused but still open to asking gives false, as does a query that fails: in doubt there is no
 * warning.
 */
const negadasDelTodo = () =>
  pushMessages.permission().then(
    ({ allowed, canAskAgain }) => !allowed && !canAskAgain,
    () => false,
  );

const abrirAjustes = () =>
  externalLinks
    .openAppSettings()
    .catch(() => showToast('No se pudieron abrir los ajustes.', 'error', 'Error'));

/** Says that the phone will not announce messages, when only the system settings can change that. */
export function AvisoPermisosNotificaciones() {
  const [visible, setVisible] = useState(false);

  // `void` keeps the promise from being returned to React, which expects a cleanup function or
  // nothing.
  useEffect(() => void negadasDelTodo().then(setVisible), []);
  // Returning from the settings passes through here, so the line goes once permission is given.
  useListener(onForeground, () => void negadasDelTodo().then(setVisible));

  if (!visible) return null;
  return (
    <Pressable accessibilityRole="button" onPress={abrirAjustes} style={styles.aviso}>
      <LineaAviso
        tone="warning"
        icon="bell-off"
        title="Las notificaciones están desactivadas"
        right={<Icono name="chevron-right" color={tone.warning} />}
      >
        No sonará ni avisará cuando un alumno te escriba. Toca para activarlas en Ajustes.
      </LineaAviso>
    </Pressable>
  );
}

const styles = StyleSheet.create({ aviso: { marginHorizontal: gutter, marginVertical: space.s } });

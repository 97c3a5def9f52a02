/*
 * Shows the avatar and owns the open state of the account sheet. The list of profiles is read once
 * here and shared by the swipe and the sheet, so both work on the same profiles. Whatever is
 * chosen in the sheet closes it first and then runs.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';

import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { space } from '@/shared/ui/theme/tokens';

import { useGestoPerfil } from '../hooks/useGestoPerfil';
import { useMiFoto } from '../hooks/useMiFoto';
import { usePerfiles } from '../hooks/usePerfiles';
import { inicialDe } from '../rules/cuenta';
import { Avatar } from './Avatar';
import { HojaCuenta } from './HojaCuenta';

/** The account at the right end of an area's header: a tap opens it, a swipe up or down changes the profile. */
export function ChipCuenta() {
  const router = useRouter();
  const cerrarSesion = useCerrarSesion();
  const user = useAuthStore((state) => state.user);
  const foto = useMiFoto();
  const perfiles = usePerfiles();
  const gesto = useGestoPerfil(perfiles);
  const [abierta, setAbierta] = useState(false);

  // The sheet opens at once with the profiles already known; `recuperar` runs beside it and is not
  // waited for.
  const abrir = () => {
    setAbierta(true);
    void perfiles.recuperar();
  };
  // Closing comes first, so the sheet is already on its way out when the profile, the route or the
  // session changes.
  const cerrarY = (then: () => void) => {
    setAbierta(false);
    then();
  };

  // The swipe handlers sit on the outer view and the tap on the inner one. With `hitSlop` the
  // avatar of 40 answers on 8 + 40 + 8 = 56 points each way.
  return (
    <>
      <Animated.View {...gesto.panHandlers} style={[styles.chip, gesto.style]}>
        <Pressable accessibilityRole="button" accessibilityLabel="Tu cuenta" hitSlop={8} onPress={abrir}>
          <Avatar foto={foto} inicial={inicialDe(user)} size={40} />
        </Pressable>
      </Animated.View>
      <HojaCuenta
        visible={abierta}
        user={user}
        foto={foto}
        perfiles={perfiles}
        onClose={() => setAbierta(false)}
        onElegir={(perfil) => cerrarY(() => perfiles.elegir(perfil))}
        onIr={(ruta) => cerrarY(() => router.push(ruta))}
        onSalir={() => cerrarY(cerrarSesion)}
      />
    </>
  );
}

const styles = StyleSheet.create({ chip: { marginHorizontal: space.m } });

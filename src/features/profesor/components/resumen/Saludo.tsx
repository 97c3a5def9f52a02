/*
 * Greets the signed-in user by name according to the time, with the long date of the day below.
 */
import { StyleSheet, View } from 'react-native';

import { fechaLarga } from '@/shared/format/calendario';
import { juntar } from '@/shared/format/texto';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Text } from '@/shared/ui/basics/Text';

import { primerNombre, saludo } from '../../rules/textos';

export function Saludo({ dia, ahora }: { dia: Date; ahora: number }) {
  // An empty name is turned into null before primerNombre gets it, along with the email.
  const nombre = useAuthStore(({ user }) => primerNombre(user?.name || null, user?.email));
  return (
    <View>
      <Text variant="title">{juntar(', ', saludo(ahora), nombre)}</Text>
      <Text tone="muted" style={styles.fecha}>
        {fechaLarga(dia)}
      </Text>
    </View>
  );
}

/**
 * Raises the first letters on screen; the string from fechaLarga stays as it is.
 */
const styles = StyleSheet.create({ fecha: { textTransform: 'capitalize' } });

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { AZUL_AULA } from '../../colores';

interface TarjetaProps {
  icon: NombreIcono;
  titulo: string;
  /** At the right of the title. */
  insignia?: ReactNode;
  children: ReactNode;
}

export function Tarjeta({ icon, titulo, insignia, children }: TarjetaProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Icono name={icon} color={AZUL_AULA} />
        <Text variant="headline" role="heading" style={styles.title}>
          {titulo}
        </Text>
        {insignia}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderWidth: 1, borderColor: slate[200], borderRadius: radius.l },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
});

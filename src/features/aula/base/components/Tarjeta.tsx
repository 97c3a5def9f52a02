/*
 * Frames any content in an outlined card under a heading with an icon, a title and an optional
 * badge. It only lays things out; the content and the badge come ready from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { AZUL_AULA } from '../colores';

interface TarjetaProps {
  icon: NombreIcono;
  titulo: string;
  /** At the right of the title. */
  insignia?: ReactNode;
  children: ReactNode;
}

export function Tarjeta({ icon, titulo, insignia, children }: TarjetaProps) {
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.head}>
        <Icono name={icon} color={AZUL_AULA} />
        <TituloSeccion right={insignia} style={styles.title}>
          {titulo}
        </TituloSeccion>
      </View>
      {children}
    </Card>
  );
}

/**
 * `flex: 1` gives the title row all the width beside the icon, which lets the badge sit at the far
 * right.
 */
const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
});

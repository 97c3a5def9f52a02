/*
 * Frames a block of receipt content as a titled card, so that the signing form and the list of
 * actions look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

/** A card of a receipt, under its title. */
export const Seccion = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <TituloSeccion style={styles.titulo}>{title}</TituloSeccion>
    {children}
  </Card>
);

/**
 * The gap belongs to the title, so the children start right below it and bring their own spacing.
 */
const styles = StyleSheet.create({ titulo: { marginBottom: space.xs } });

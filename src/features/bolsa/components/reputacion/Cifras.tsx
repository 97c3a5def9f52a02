/*
 * Lays out the instructor's reputation as a grid of four figures, each in its own card with a
 * caption.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { textoAptos, textoPlazos } from '../../rules/reputacion';
import { SIN_DATO } from '../../rules/textos';
import type { ReputacionBolsa } from '../../services/reputacion';

/**
 * `??` replaces only a missing value, so a count of 0 is shown as 0 and not as absent data.
 * `accessible` makes figure and caption a single element for screen readers.
 */
const Cifra = ({ valor, label }: { valor: string | number | null; label: string }) => (
  <Card accessible variant="outlined" style={styles.cifra}>
    <Text variant="title" figures>
      {valor ?? SIN_DATO}
    </Text>
    <Text variant="caption" tone="muted">
      {label}
    </Text>
  </Card>
);

export const Cifras = ({ reputacion }: { reputacion: ReputacionBolsa }) => (
  <View style={styles.rejilla}>
    <Cifra valor={textoPlazos(reputacion)} label="plazos cumplidos" />
    <Cifra valor={textoAptos(reputacion.aptos_primera_pct)} label="aptos a la primera" />
    <Cifra valor={reputacion.clases_firmadas} label="clases firmadas" />
    <Cifra valor={reputacion.contratos_vivos} label="contratos vivos" />
  </View>
);

/**
 * A basis of 40% puts two cards on a row, since a third would need 120%, and growing shares out
 * what is left. The four figures make two rows of two.
 */
const styles = StyleSheet.create({
  rejilla: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  cifra: { flexGrow: 1, flexBasis: '40%', paddingRight: space.xs },
});

import { StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { space } from '@/shared/ui/theme/tokens';

interface CargarMasProps {
  restantes: number;
  /** The bare number, without "restantes". */
  corto?: boolean;
  /** Spoken in place of its text. */
  label?: string;
  cargando: boolean;
  onPress: () => void;
}

export const CargarMas = ({ restantes, corto = false, label, cargando, onPress }: CargarMasProps) => (
  <Button variant="outline" aria-label={label} loading={cargando} style={styles.boton} onPress={onPress}>
    {`Cargar más (${restantes}${corto ? '' : ' restantes'})`}
  </Button>
);

const styles = StyleSheet.create({ boton: { alignSelf: 'center', marginTop: space.l } });

import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { TituloHoja } from '@/shared/ui/layers/TituloHoja';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { space } from '@/shared/ui/theme/tokens';

const TITULO = '¿Quién eres?';

interface DesambiguacionModalProps {
  visible: boolean;
  candidatos: { personaId: number; nombre: string }[];
  onSelect: (personaId: number) => void;
  onCancel: () => void;
}

/** Asks when the camera cannot tell two or three faces apart. */
export const DesambiguacionModal = ({
  visible,
  candidatos,
  onSelect,
  onCancel,
}: DesambiguacionModalProps) => (
  <Ventana visible={visible} onClose={onCancel} label={TITULO} backdropCloses={false}>
    <ScrollView contentContainerStyle={styles.contenido} alwaysBounceVertical={false}>
      <TituloHoja title={TITULO} subtitle="Toca tu nombre para confirmar" />
      <View style={styles.botones}>
        {candidatos.map(({ personaId, nombre }) => (
          <Button key={personaId} size="lg" style={styles.nombre} onPress={() => onSelect(personaId)}>
            {nombre}
          </Button>
        ))}
        <Button size="lg" variant="ghost" onPress={onCancel}>
          No soy ninguno
        </Button>
      </View>
    </ScrollView>
  </Ventana>
);

const styles = StyleSheet.create({
  contenido: { paddingTop: space.xl, paddingBottom: space.m },
  botones: { gap: space.m, paddingHorizontal: space.l },
  nombre: { minHeight: 64 },
});

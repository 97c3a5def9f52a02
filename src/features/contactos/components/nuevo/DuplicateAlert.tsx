/*
 * Warns that a new contact may exist already and offers the ways on. With a known contact it shows
 * name, document and phone, plus a button to open that record. Without one, the reason and the
 * button to create anyway remain. It decides nothing itself; both buttons call back to the form.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { motivoDuplicado } from '../../rules/motivoDuplicado';
import type { RespuestaDuplicado } from '../../services/contactos';

interface DuplicateAlertProps extends Pick<RespuestaDuplicado, 'existing' | 'message'> {
  /**
   * Gets the id_contacto of the existing contact, so it cannot be called when there is none.
   */
  onViewExisting: (id: number) => void;
  /**
   * ContactoForm answers this with a forced submit, which still checks the name.
   */
  onForceCreate: () => void;
}

/** The platform knows somebody like this already: the user looks at them, or insists. */
export const DuplicateAlert = ({ existing, message, onViewExisting, onForceCreate }: DuplicateAlertProps) => (
  <View role="alert" style={styles.aviso}>
    <LineaAviso tone="warning" title="Posible duplicado" style={styles.motivo}>
      {motivoDuplicado(message)}
    </LineaAviso>
    {existing ? (
      <Card padding="none" style={styles.existente}>
        <Text strong>{existing.nombre_completo}</Text>
        {existing.dni_nie ? <Text tone="muted" figures>{`DNI: ${existing.dni_nie}`}</Text> : null}
        {existing.telefono ? <Text tone="muted" figures>{`Tel: ${existing.telefono}`}</Text> : null}
      </Card>
    ) : null}
    <View style={styles.botones}>
      {existing ? (
        <Button
          accent={tone.warning}
          style={styles.boton}
          onPress={() => onViewExisting(existing.id_contacto)}
        >
          Ver ficha
        </Button>
      ) : null}
      <Button variant="outline" accent={tone.warning} style={styles.boton} onPress={onForceCreate}>
        Crear de todas formas
      </Button>
    </View>
  </View>
);

/**
 * The buttons share a row and grow to fill it, and wrap when the width is too small. The reason
 * drops its own padding because the frame around it already has some.
 */
const styles = StyleSheet.create({
  aviso: { gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: tone.warningSoft },
  motivo: { padding: 0 },
  existente: { padding: space.m },
  botones: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  boton: { flexGrow: 1 },
});

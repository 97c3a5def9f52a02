/*
 * Holds the text of a cancellation's motive and passes it on when the user confirms. It does not
 * cancel anything itself: the caller does that in `onConfirm` and reports progress back through
 * `loading`. The text sits in the inner component, under `CadaApertura`, and the caller can add
 * its own fields below it as `children`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { space } from '@/shared/ui/theme/tokens';

import { nombreAlumno } from '../../rules/clase';
import type { Clase } from '../../services/agenda';

interface HojaCancelarClaseProps {
  /** The sheet is open while there is one. */
  clase: Clase | null;
  /** Of the field for the motive. */
  label: string;
  placeholder: string;
  /**
   * While true, confirming is disabled, so a second tap sends nothing, and the field and
   * `children` are wrapped in an active `Quieto`. "Cerrar" does not depend on it.
   */
  loading: boolean;
  onClose: () => void;
  /** With the motive, trimmed. */
  onConfirm: (motivo: string) => void;
  /** Below the field. */
  children?: ReactNode;
}

/** Asks for the motive of a cancellation, starting with none each time. */
export const HojaCancelarClase = (props: HojaCancelarClaseProps) => (
  <CadaApertura visible={props.clase !== null}>
    <Motivo {...props} />
  </CadaApertura>
);

function Motivo({
  clase,
  label,
  placeholder,
  loading,
  onClose,
  onConfirm,
  children,
}: HojaCancelarClaseProps) {
  // Kept as typed and trimmed only on confirming. An empty motive does not disable the button, so
  // `onConfirm` has to cope with an empty string.
  const [motivo, setMotivo] = useState('');
  // For the subtitle only, which would otherwise fall to "Sin alumno" as soon as `clase` turns
  // null on closing. Opening and confirming go by `clase` itself.
  const mostrada = useLastPresent(clase);
  return (
    <Hoja
      visible={clase !== null}
      onClose={onClose}
      backdropCloses={false}
      title="Cancelar clase"
      subtitle={(mostrada && nombreAlumno(mostrada)) ?? 'Sin alumno'}
      footer={
        <View style={styles.botones}>
          <Button variant="outline" size="lg" onPress={onClose} style={styles.boton}>
            Cerrar
          </Button>
          <Button
            variant="destructive"
            size="lg"
            disabled={loading || !clase}
            onPress={() => onConfirm(motivo.trim())}
            style={[styles.boton, styles.confirmar]}
          >
            {loading ? 'Cancelando…' : 'Confirmar cancelación'}
          </Button>
        </View>
      }
    >
      <Quieto value={loading}>
        <Campo
          autoFocus
          multiline
          label={label}
          placeholder={placeholder}
          value={motivo}
          onChangeText={setMotivo}
          style={styles.motivo}
        />
        {children}
      </Quieto>
    </Hoja>
  );
}

const styles = StyleSheet.create({
  motivo: { minHeight: 72 },
  botones: { flexDirection: 'row', gap: space.s },
  boton: { paddingHorizontal: space.m },
  confirmar: { flex: 1, paddingHorizontal: space.xs },
});

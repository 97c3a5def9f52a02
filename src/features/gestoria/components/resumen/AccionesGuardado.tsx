import { Keyboard, ScrollView, StyleSheet } from 'react-native';

import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { tone } from '@/shared/ui/theme/tokens';

import { textoDuplicados } from '../../rules/resumen';
import type { EstadoGuardado } from '../../types';

export interface AccionesGuardadoProps {
  guardado: EstadoGuardado;
  onGuardar: () => void;
  onReintentar: () => void;
  onConfirmarDuplicados: () => void;
  onCancelarDuplicados: () => void;
}

/** The save button and what came of it. They are pinned together: below the steps, the answer would be out of sight. */
export function AccionesGuardado({
  guardado: { estado, ultimoError, errorEsRed, duplicados = [], parteDuplicada = 'comprador' },
  onGuardar,
  onReintentar,
  onConfirmarDuplicados,
  onCancelarDuplicados,
}: AccionesGuardadoProps) {
  // Above a keyboard, the question or the error would cover the field that is being corrected.
  const escribiendo = useTecladoAbierto();
  if (estado === 'confirmar_duplicados')
    return escribiendo ? null : (
      <>
        <ScrollView style={styles.pregunta}>
          <LineaAviso tone="warning" icon="users">
            El{' '}
            <Text variant="caption" tone="warning" strong>
              {parteDuplicada.toUpperCase()}
            </Text>{' '}
            {textoDuplicados(duplicados)}
          </LineaAviso>
        </ScrollView>
        <Button size="lg" onPress={() => onConfirmarDuplicados()}>
          Sí, continuar
        </Button>
        <Button variant="ghost" onPress={() => onCancelarDuplicados()}>
          Revisar datos
        </Button>
      </>
    );

  const tono = errorEsRed ? 'warning' : 'danger';
  const guardando = estado === 'guardando';
  return (
    <>
      {estado === 'error' && !escribiendo ? (
        <LineaAviso
          tone={tono}
          icon={errorEsRed ? 'wifi-off' : 'x-circle'}
          right={
            <Button size="sm" variant="outline" accent={tone[tono]} onPress={() => onReintentar()}>
              Reintentar
            </Button>
          }
        >
          {ultimoError}
        </LineaAviso>
      ) : null}
      <Button
        size="lg"
        icon="save"
        accent={tone.success}
        loading={guardando && 'icon'}
        onPress={() => {
          Keyboard.dismiss();
          onGuardar();
        }}
      >
        {guardando ? 'Guardando…' : 'GUARDAR TRÁMITE'}
      </Button>
    </>
  );
}

// Five long names in a large font must not push the buttons off a small phone.
const styles = StyleSheet.create({ pregunta: { maxHeight: 220 } });

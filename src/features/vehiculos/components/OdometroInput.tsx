import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { space } from '@/shared/ui/theme/tokens';

import { cerosIzquierda, digitosDe, ODOMETRO_DIGITOS } from '../rules/odometro';
import { Tambor } from './Tambor';

/** The field folds a moment after losing the focus: what stands below must not move from under the tap that took it. */
const PLEGAR_MS = 250;

const soloDigitos = (texto: string) => texto.replace(/\D/g, '');

interface OdometroInputProps {
  /** Digits; empty for none. */
  value: string;
  onChange: (value: string) => void;
  disabled?: boolean;
}

/** A km reading as the car shows it: seven drums to drag, and a field for whoever would rather type. */
export function OdometroInput({ value, onChange, disabled }: OdometroInputProps) {
  const off = useApagado(disabled);
  const campo = useRef<TextInput>(null);
  const [estado, setEstado] = useState<'plegado' | 'abierto' | 'dejado'>('plegado');
  useEffect(() => {
    if (estado !== 'dejado') return;
    const timer = setTimeout(() => setEstado('plegado'), PLEGAR_MS);
    return () => clearTimeout(timer);
  }, [estado]);

  function teclear() {
    setEstado('abierto');
    campo.current?.focus();
  }

  const digitos = digitosDe(value);
  const ceros = cerosIzquierda(digitos);
  return (
    <View style={styles.odometro}>
      <View style={styles.tambores}>
        {digitos.map((digito, i) => (
          <Tambor
            key={i}
            digito={digito}
            lugar={ODOMETRO_DIGITOS - 1 - i}
            valor={Number(soloDigitos(value))}
            apagado={i < ceros}
            disabled={off}
            onChange={(valor) => onChange(valor === 0 ? '' : String(valor))}
            onTap={teclear}
          />
        ))}
      </View>
      <View style={styles.pie}>
        <Text variant="caption" tone="muted" style={styles.pista}>
          Desliza cada dígito arriba o abajo
        </Text>
        <Button
          variant="ghost"
          size="sm"
          accessibilityLabel="Teclear la cifra"
          disabled={off}
          onPress={teclear}
        >
          Teclear
        </Button>
      </View>
      {/* Without a style a phone would flatten this view away, and the field, moved to another parent, lose the focus. */}
      <View collapsable={false} style={estado === 'plegado' && styles.plegado}>
        <Caja
          ref={campo}
          value={value}
          onChangeText={(texto) => onChange(soloDigitos(texto).slice(0, ODOMETRO_DIGITOS))}
          onFocus={() => setEstado('abierto')}
          onBlur={() => setEstado('dejado')}
          editable={!off}
          keyboardType="number-pad"
          selectTextOnFocus
          placeholder="Teclea la cifra"
          accessibilityLabel="Cifra del cuentakilómetros"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  odometro: { gap: space.xs },
  tambores: { flexDirection: 'row', gap: space.xs },
  pie: { flexDirection: 'row', alignItems: 'center' },
  pista: { flex: 1 },
  plegado: { height: 0, opacity: 0, overflow: 'hidden' },
});

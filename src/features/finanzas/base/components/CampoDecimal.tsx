import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { parseImporte } from '@/shared/format/importes';
import { Caja, type CajaProps } from '@/shared/ui/forms/Caja';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';

import { textoDecimal } from '../rules/textoDecimal';

/** The decimal pad has no minus, and on an iPhone neither has the numeric one. */
const TECLADO_CON_SIGNO = Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation';

interface CampoDecimalProps extends Omit<CajaProps, 'value' | 'onChange' | 'onChangeText'> {
  /** Stands above the field. */
  label?: string;
  valor: number | null;
  /** Null for a text that is no number. */
  onChange: (valor: number | null) => void;
  /** What a blank field stands for, when that is not "none". */
  vacio?: number;
  /** The value may be negative. */
  conSigno?: boolean;
  /** How the value is written while nobody types. */
  escribir?: (valor: number | null) => string;
}

/**
 * An amount, a rate or a quantity. What is being typed is never rewritten: on the way to "1.234,5" or "-0,5" the text
 * reads as other numbers, or as none. It takes its written form when the field is left or the value comes from outside.
 */
export function CampoDecimal({
  label,
  valor,
  onChange,
  vacio,
  conSigno = false,
  escribir = textoDecimal,
  wrong = false,
  onBlur,
  style,
  ...props
}: CampoDecimalProps) {
  const leer = (texto: string) => (texto.trim() === '' ? (vacio ?? null) : parseImporte(texto));
  const [tecleado, setTecleado] = useState<string | null>(null);
  const [anterior, setAnterior] = useState(valor);
  if (valor !== anterior) {
    setAnterior(valor);
    if (tecleado !== null && leer(tecleado) !== valor) setTecleado(null);
  }
  const ilegible = tecleado !== null && tecleado.trim() !== '' && leer(tecleado) === null;

  return (
    <Etiqueta label={label} silent>
      <Caja
        accessibilityLabel={label}
        keyboardType={conSigno ? TECLADO_CON_SIGNO : 'decimal-pad'}
        autoCorrect={false}
        {...props}
        value={tecleado ?? escribir(valor)}
        wrong={wrong || ilegible}
        aria-invalid={wrong || ilegible}
        style={[styles.cifras, style]}
        onChangeText={(texto) => {
          setTecleado(texto);
          onChange(leer(texto));
        }}
        onBlur={(event) => {
          if (!ilegible) setTecleado(null);
          onBlur?.(event);
        }}
      />
    </Etiqueta>
  );
}

const styles = StyleSheet.create({ cifras: { fontVariant: ['tabular-nums'] } });

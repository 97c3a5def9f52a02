/*
 * Edits the account code of a line as free text, helped by a suggested code and by a search in the
 * chart. The text comes from `valor`, and typing, clearing, the suggestion and a tapped match all
 * go back through `poner`, so they are normalised alike. The search runs on a delayed copy of the
 * text and its matches are listed below the box.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { Pressable, StyleSheet, View } from 'react-native';

import { claveFinance, useEmpresaActiva } from '@/features/finanzas/base';
import { useDebounced } from '@/shared/hooks/useDebounced';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { cuentaValida } from '../../rules/lineas';
import type { CuentaContable } from '../../services/cuentas';

interface CuentaSelectorProps {
  valor: string | null;
  /**
   * Receives null, not an empty string, when the box is emptied.
   */
  onChange: (codigo: string | null) => void;
  /**
   * Offered as a button just while the box is empty and enabled, so it cannot replace a code
   * already typed.
   */
  sugerida?: string | null;
  buscar: (texto: string) => Promise<CuentaContable[]>;
  disabled?: boolean;
}

/** The accounts of the chart that match a text, once it has stood still. They only help: a failed search shows none. */
function useSugerencias(texto: string, buscar: CuentaSelectorProps['buscar']) {
  // Part of the query key, so matches found for one company are not shown for another. While it is
  // null, no search runs.
  const empresa = useEmpresaActiva();
  const termino = useDebounced(texto);
  // `skipToken` keeps the query idle below two characters: "6" asks for nothing, "62" does. With
  // no data, whether idle, loading or failed, the default gives an empty list.
  const { data = [] } = useQuery({
    queryKey: claveFinance('cuentas', empresa, termino),
    queryFn: empresa !== null && termino.length >= 2 ? () => buscar(termino) : skipToken,
    retry: false,
  });
  // While the user types, `termino` lags behind `texto` and would bring matches for the older
  // text, so the list is empty until both are equal. At most six are shown.
  return termino === texto ? data.slice(0, 6) : [];
}

/** The expense account of a line. */
export function CuentaSelector({ valor, onChange, sugerida, buscar, disabled = false }: CuentaSelectorProps) {
  // Null and an empty string look the same in the box.
  const texto = valor ?? '';
  const sugerencias = useSugerencias(texto.trim(), buscar);
  // The message is only shown: an invalid code still reaches the parent through `onChange`, so
  // whoever saves the form cannot take it as checked here.
  const error = cuentaValida(texto) ? null : 'Solo dígitos (de 3 a 10). Vacía = la cuenta de cabecera.';
  // Drops spaces anywhere, not just at the ends, so a pasted "62 900" becomes "62900". Text that
  // is empty or all spaces becomes null.
  const poner = (nuevo: string) => onChange(nuevo.replace(/\s/g, '') || null);

  return (
    <Etiqueta label="Cuenta" error={error} silent>
      <Caja
        accessibilityLabel="Cuenta contable de la línea"
        placeholder={sugerida ? `Cuenta (p. ej. ${sugerida})` : 'Cuenta de gasto (6xx)'}
        keyboardType="number-pad"
        editable={!disabled}
        wrong={error !== null}
        value={texto}
        onChangeText={poner}
        left={
          <View style={styles.signo}>
            <Icono name="hash" size={16} color={error ? tone.danger : slate[500]} />
          </View>
        }
        right={
          texto && !disabled ? (
            <BotonIcono
              icon="x-circle"
              label="Quitar la cuenta"
              color={slate[500]}
              onPress={() => poner('')}
            />
          ) : null
        }
      />
      {!texto && sugerida && !disabled ? (
        <Button
          variant="outline"
          size="sm"
          accessibilityLabel={`Usar la cuenta sugerida ${sugerida}`}
          style={styles.sugerida}
          onPress={() => poner(sugerida)}
        >
          {`Usar la sugerida: ${sugerida}`}
        </Button>
      ) : null}
      {sugerencias.map(({ codigo, nombre }) => (
        <Pressable
          key={codigo}
          accessibilityRole="button"
          accessibilityLabel={`${codigo} ${nombre}`}
          disabled={disabled}
          style={({ pressed }) => [styles.cuenta, pressed && styles.pulsada]}
          onPress={() => poner(codigo)}
        >
          <Text strong figures>
            {codigo}
          </Text>
          <Text tone="muted" numberOfLines={1} style={styles.nombre}>
            {nombre}
          </Text>
        </Pressable>
      ))}
    </Etiqueta>
  );
}

/**
 * The match rows keep the minimum touch height, and `nombre` takes the room left by the code, so a
 * long name is cut to one line instead of pushing the code out.
 */
const styles = StyleSheet.create({
  signo: { marginLeft: space.m, marginRight: -space.xs },
  sugerida: { alignSelf: 'flex-start', marginTop: space.xs },
  cuenta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
    backgroundColor: slate[50],
  },
  pulsada: { backgroundColor: slate[200] },
  nombre: { flex: 1 },
});

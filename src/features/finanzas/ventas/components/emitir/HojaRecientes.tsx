/*
 * Lists lines invoiced before, with a filter, and hands the chosen one to the parent. The typed
 * text is debounced before it becomes the filter of the query, and the query also receives whether
 * the sheet is visible. Loading, failure and an empty result are told apart, so that "nothing
 * found" is not shown while an answer is still to come. Closing after a choice is left to the
 * parent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { textoDecimal } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { useDebounced } from '@/shared/hooks/useDebounced';
import { Text } from '@/shared/ui/basics/Text';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Fallo } from '@/shared/ui/states/Fallo';
import { space } from '@/shared/ui/theme/tokens';

import { useConceptosRecientes } from '../../queriesEmision';
import type { ConceptoVenta } from '../../services/emision';

/**
 * Shows only what is known. A price of 0 is shown, since just null is skipped; an exempt line says
 * so in place of its VAT rate; and the count appears from 2 up, so a line used once has none.
 */
const detalleDe = ({ precio, exenta, iva_pct, categoria, veces }: ConceptoVenta) =>
  unir(
    precio !== null && euros(precio),
    exenta ? 'Exenta' : iva_pct !== null && `IVA ${textoDecimal(iva_pct)} %`,
    categoria,
    veces > 1 && `${veces} veces`,
  );

interface HojaRecientesProps {
  visible: boolean;
  onClose: () => void;
  onElegir: (reciente: ConceptoVenta) => void;
}

/** The lines that the company has invoiced before, to fill one from. */
export function HojaRecientes({ visible, onClose, onElegir }: HojaRecientesProps) {
  const [texto, setTexto] = useState('');
  // Trimmed after the delay, so typing a blank at the end does not make a new filter.
  const filtro = useDebounced(texto).trim();
  const { data, isError, isFetching, refetch } = useConceptosRecientes(filtro, visible);
  // Counts the debounce wait as loading too. With "trans" typed and the filter still at "tra", the
  // list belongs to the older text, and without this the empty message could speak of the wrong
  // filter.
  const cargando = isFetching || filtro !== texto.trim();
  // After a failure, any rows from before are hidden, leaving only the error with its retry.
  const recientes = isError ? [] : (data ?? []);

  return (
    <Hoja visible={visible} onClose={onClose} title="Conceptos recientes" scroll={false} low>
      <View style={styles.margen}>
        <Buscador
          autoFocus
          placeholder="Filtrar por concepto"
          accessibilityLabel="Filtrar conceptos recientes"
          value={texto}
          onChangeText={setTexto}
          loading={cargando}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.margen, styles.filas]}>
        {recientes.map((reciente, i) => (
          <FilaRadio
            key={i}
            titulo={reciente.concepto}
            label={reciente.concepto}
            detalle={detalleDe(reciente)}
            onPress={() => onElegir(reciente)}
          />
        ))}
        <Fallo
          text={isError && !cargando ? 'No se pudieron cargar los recientes.' : null}
          onRetry={refetch}
        />
        {!cargando && !isError && recientes.length === 0 ? (
          <Text tone="muted" accessibilityLiveRegion="polite" style={styles.vacio}>
            {filtro ? `Nada facturado con «${filtro}».` : 'Esta emisora aún no tiene líneas facturadas.'}
          </Text>
        ) : null}
      </ScrollView>
    </Hoja>
  );
}

const styles = StyleSheet.create({
  margen: { paddingHorizontal: space.l },
  filas: { gap: space.s, paddingTop: space.m, paddingBottom: 2 * space.xxl },
  vacio: { paddingVertical: space.l, textAlign: 'center' },
});

/*
 * Draws the card of one invoice line: heading with total, concept, amounts, VAT, category and
 * error. The line belongs to the parent, and the card's own state is just whether the sheet of
 * recent lines is open. Edits from the parts are partial changes that meet in `parte.cambiar`,
 * which merges them into a whole line for `onChange`; a recent line chosen in the sheet goes to
 * `onChange` directly.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { euros } from '@/shared/format/dinero';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Caja } from '@/shared/ui/forms/Caja';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { space, tone } from '@/shared/ui/theme/tokens';

import { aplicarReciente, type LineaVenta, MAX_CONCEPTO, totalLineaVenta } from '../../rules/lineaVenta';
import type { CategoriaVenta } from '../../services/emision';
import { CategoriaLinea } from './CategoriaLinea';
import { HojaRecientes } from './HojaRecientes';
import { ImportesLinea } from './ImportesLinea';
import { IvaLinea } from './IvaLinea';

export type ModoLinea = 'venta' | 'rectificativa';

/**
 * `memo` compares these shallowly, so a card is skipped only while each of them keeps its
 * identity, callbacks and `categorias` included.
 */
interface LineaVentaEditorProps {
  /**
   * Counted from 0, and shown plus one. When the card at 1 is removed, the card at 2 becomes 1;
   * that changes the key of its `SegundoToque`, which is mounted afresh.
   */
  indice: number;
  linea: LineaVenta;
  /** Is given the whole line after each edit. */
  onChange: (linea: LineaVenta) => void;
  /**
   * Without it there is no bin, and `disabled` hides the bin too. It is called with the line's
   * key, not its position, which shifts as lines are removed.
   */
  onQuitar?: (key: string) => void;
  /**
   * An empty list leaves the category part out.
   */
  categorias: CategoriaVenta[];
  /**
   * Any text that is not empty turns the border red and is shown at the foot of the card.
   */
  error?: string | null;
  disabled: boolean;
  /** In a corrective invoice prices carry their sign, and there is neither discount nor shortcut. */
  modo: ModoLinea;
}

/** One line of a sales invoice. `memo`, because the compiler does not keep the elements of a list apart. */
export const LineaVentaEditor = memo(function LineaVentaEditor({
  indice,
  linea,
  onChange,
  onQuitar,
  categorias,
  error,
  disabled,
  modo,
}: LineaVentaEditorProps) {
  // Whether the sheet of recent lines is open; both closing it and choosing a line set it back to
  // false.
  const [recientes, setRecientes] = useState(false);
  const n = indice + 1;
  // Worked out from the line at each render and not stored, so it cannot lag behind an edit. Below
  // zero it is drawn in the danger tone.
  const total = totalLineaVenta(linea);
  // The properties that the amount, VAT and category parts have in common, in the shape of
  // `ParteLinea`.
  const parte = {
    linea,
    disabled,
    // Merges into the line of this render. A second call before the next render would start from
    // the same old line and drop the first change, so properties that change together must go in
    // one call, as `iva_pct` and `exenta` do.
    cambiar: (cambios: Partial<LineaVenta>) => onChange({ ...linea, ...cambios }),
  };

  return (
    <Card role="group" aria-label={`Línea ${n}`} style={[styles.card, Boolean(error) && styles.conError]}>
      <View style={styles.cabecera}>
        <Text strong style={styles.titulo}>{`Línea ${n}`}</Text>
        <Text variant="headline" figures tone={total < 0 ? 'danger' : 'ink'}>
          {euros(total)}
        </Text>
        {onQuitar && !disabled ? (
          <View style={styles.quitar}>
            <BotonIcono
              icon="trash-2"
              label={`Quitar la línea ${n}`}
              color={tone.muted}
              onPress={() => onQuitar(linea.key)}
            />
            {/* The next card moves up, and its bin comes to lie under the finger. */}
            <SegundoToque key={indice} />
          </View>
        ) : null}
      </View>
      <Caja
        placeholder="Concepto"
        accessibilityLabel={`Concepto de la línea ${n}`}
        maxLength={MAX_CONCEPTO}
        editable={!disabled}
        value={linea.concepto}
        onChangeText={(concepto) => parte.cambiar({ concepto })}
        right={
          modo === 'venta' && !disabled ? (
            <BotonIcono
              icon="clock"
              label="Buscar en recientes"
              accessibilityHint="Rellena concepto, precio, IVA y categoría con una línea ya facturada"
              color={tone.navy}
              onPress={() => setRecientes(true)}
            />
          ) : null
        }
      />
      <ImportesLinea {...parte} n={n} conSigno={modo === 'rectificativa'} />
      <IvaLinea {...parte} />
      {categorias.length > 0 ? <CategoriaLinea {...parte} categorias={categorias} /> : null}
      {error ? (
        <Text role="alert" variant="caption" strong tone="danger">
          {error}
        </Text>
      ) : null}
      <CadaApertura visible={recientes}>
        <HojaRecientes
          visible={recientes}
          onClose={() => setRecientes(false)}
          onElegir={(reciente) => {
            // `aplicarReciente` gets the current line as well as the chosen one, and its result
            // replaces the whole line in the form.
            onChange(aplicarReciente(linea, reciente));
            setRecientes(false);
          }}
        />
      </CadaApertura>
    </Card>
  );
});

/**
 * The border is there in white even without an error, so an error changes its colour and moves
 * nothing. The negative margins of `quitar` take 20 off the height that the bin claims in the
 * heading.
 */
const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.m, borderWidth: 1, borderColor: tone.white },
  conError: { borderColor: tone.danger },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  titulo: { flex: 1 },
  quitar: { marginVertical: -10, marginRight: -space.s },
});

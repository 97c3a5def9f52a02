/*
 * Draws one proposal as a row with two separate touch targets: a box or radio that calls
 * `onToggle`, and the row's body that calls `onTocar`. It keeps no state, so the parent must pass
 * `elegida` back for a tap to show. The same component serves invoices, of which several may be
 * chosen, and ledger entries, of which one may, and `radio` tells them apart.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { formatoEuro } from '@/shared/format/dinero';
import { juntar } from '@/shared/format/texto';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { accent, slate, space, tone } from '@/shared/ui/theme/tokens';

import { fila, TextosFila } from './TextosFila';

interface FilaPropuestaProps {
  titulo: string;
  sub: string;
  importe: number;
  /** Why it fits: said of the best proposal only. */
  motivos: string[];
  /** The first of its section; the others have a line above them. */
  destacada: boolean;
  /**
   * Sets the mark, the background and what screen readers hear on both targets, so they stay in
   * step.
   */
  elegida: boolean;
  /**
   * Takes the box away altogether and leaves the body visible but dead. The body is then indented
   * by `fila.sangria`, as there is no box to its left.
   */
  deshabilitada: boolean;
  /**
   * Tells screen readers what a tap on the body will do; the box has its own label from `CASILLA`
   * or `RADIO`.
   */
  hint: string;
  radio?: boolean;
  /**
   * For the body of the row. It is kept apart from `onToggle` so that the parent may do more than
   * select.
   */
  onTocar: () => void;
  onToggle: () => void;
}

/**
 * Role and labels go together by kind of control. `as const` keeps each role a literal, which the
 * `role` prop needs; a plain `string` would not type-check.
 */
const CASILLA = {
  role: 'checkbox',
  elegir: 'Añadir a la selección',
  quitar: 'Quitar de la selección',
} as const;
/**
 * Unlike a usual radio, this one can be cleared by pressing it again, hence a label for removing
 * the choice.
 */
const RADIO = { role: 'radio', elegir: 'Elegir este apunte', quitar: 'Quitar la elección' } as const;

/** The row may ask at once; its box only chooses, and stands beside the row's button, not inside it. */
export function FilaPropuesta({
  titulo,
  sub,
  importe,
  motivos,
  destacada,
  elegida,
  deshabilitada,
  hint,
  radio = false,
  onTocar,
  onToggle,
}: FilaPropuestaProps) {
  const control = radio ? RADIO : CASILLA;
  // The order of the styles matters: the later background wins, so a first row that is chosen
  // turns blue and loses its pale yellow.
  return (
    <View
      style={[
        fila.marco,
        destacada ? styles.destacada : fila.borde,
        elegida && styles.elegida,
        deshabilitada && fila.apagada,
      ]}
    >
      {deshabilitada ? null : (
        <Pressable
          role={control.role}
          aria-checked={elegida}
          aria-label={elegida ? control.quitar : control.elegir}
          onPress={onToggle}
          style={styles.control}
        >
          <Marca radio={radio} elegida={elegida} />
        </Pressable>
      )}
      <Pressable
        role="button"
        aria-label={juntar(', ', titulo, sub, formatoEuro(importe), destacada && 'propuesta principal')}
        accessibilityHint={hint}
        aria-selected={elegida}
        disabled={deshabilitada}
        onPress={onTocar}
        style={({ pressed }) => [
          fila.cuerpo,
          fila.margen,
          deshabilitada && fila.sangria,
          pressed && fila.apagada,
        ]}
      >
        <TextosFila titulo={titulo} sub={sub} importe={importe} />
        {destacada && motivos.length > 0 ? (
          <View style={styles.motivos}>
            <Insignia icon="star" color={tone.warning} background={tone.warningSoft}>
              Mejor encaje
            </Insignia>
            {motivos.map((motivo, i) => (
              <Insignia key={i} color={tone.muted} background={tone.white}>
                {motivo}
              </Insignia>
            ))}
          </View>
        ) : null}
      </Pressable>
    </View>
  );
}

/**
 * Purely the picture of the control, with no touch or role of its own, so whoever uses it must
 * supply both. A chosen radio keeps its white ground and gets a dot; a chosen box is filled and
 * gets a check.
 */
export const Marca = ({ radio = false, elegida }: { radio?: boolean; elegida: boolean }) => (
  <View style={[styles.marca, radio && styles.redonda, elegida && (radio ? styles.conPunto : styles.llena)]}>
    {elegida && radio ? <View style={styles.punto} /> : null}
    {elegida && !radio ? <Icono name="check" size={16} color={tone.white} /> : null}
  </View>
);

/**
 * The measures of the mark hang together: a radius of 11 is half of 22 and makes a circle, and the
 * 2-point borders leave 18 inside, so the dot of 10 has 4 around it. Change one and the others
 * must follow.
 */
const styles = StyleSheet.create({
  destacada: { backgroundColor: '#fffbeb' },
  elegida: { backgroundColor: '#dbeafe' },
  control: { alignSelf: 'stretch', padding: space.m, paddingLeft: space.l },
  motivos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  marca: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 2,
    borderColor: slate[500],
    borderRadius: 6,
    backgroundColor: tone.white,
  },
  redonda: { borderRadius: 11 },
  llena: { borderColor: accent, backgroundColor: accent },
  conPunto: { borderColor: accent },
  punto: { width: 10, height: 10, borderRadius: 5, backgroundColor: accent },
});

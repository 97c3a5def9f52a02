/** The rows of a vehicle's three histories. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatImporte } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { formatFechaCorta, kmSiHay, litrosSiHay } from '../../rules/formato';
import { esDeLaApp, esDesfavorable, etiquetaResultado } from '../../rules/itv';
import type { Seccion } from '../../rules/resumenUltimos';
import type { Inspeccion, Mantenimiento, TicketGasolina } from '../../services/registros';
import { ICONOS_SECCION } from '../iconosSeccion';

/**
 * What the three kinds of entry share: an icon chosen by section, a title and small lines under
 * it.
 */
interface ApunteProps {
  seccion: Seccion;
  titulo: string;
  /** Below the title; those that are empty are left out. */
  lineas: (string | null)[];
  /**
   * Left out or undefined, it falls back to navy, so a caller can pass undefined for the ordinary
   * case.
   */
  color?: string;
  /** Beside the title. */
  children?: ReactNode;
}

/**
 * Returns a fragment with no row of its own: the icon and the text column must sit in a parent
 * that lays them out side by side. Null and empty lines are filtered out before drawing, so they
 * leave no gap.
 */
const Apunte = ({ seccion, titulo, lineas, color = tone.navy, children }: ApunteProps) => (
  <>
    <Icono name={ICONOS_SECCION[seccion]} color={color} />
    <View style={styles.textos}>
      <View style={styles.titulo}>
        <Text strong figures>
          {titulo}
        </Text>
        {children}
      </View>
      {lineas.filter(Boolean).map((linea, i) => (
        <Text key={i} variant="caption" tone="muted" figures>
          {linea}
        </Text>
      ))}
    </View>
  </>
);

/**
 * The only one of the three rows that can be pressed, so it uses Fila where the others use a plain
 * View.
 */
export function FilaTicket({ ticket, onPress }: { ticket: TicketGasolina; onPress: () => void }) {
  const { importe, fecha, hora, litros, km, gasolinera } = ticket;
  // Day, hour, litres and km share one line, and the petrol station gets the next, which
  // disappears when it is null.
  const cuando = unir(formatFechaCorta(fecha), hora, litrosSiHay(litros), kmSiHay(km));
  return (
    <Fila onPress={onPress}>
      <Apunte seccion="repostajes" titulo={formatImporte(importe)} lineas={[cuando, gasolinera]} />
    </Fila>
  );
}

export function FilaMantenimiento({ visita }: { visita: Mantenimiento }) {
  const { tipo, importe, fecha, km, taller, descripcion } = visita;
  // Only a null amount is left out, so a visit that cost 0 still shows it. With no tipo and no
  // amount the title is just "Mantenimiento"; with an amount, the dot and the formatted figure
  // follow.
  const titulo = (tipo ?? 'Mantenimiento') + (importe === null ? '' : `  ·  ${formatImporte(importe)}`);
  return (
    <View style={styles.fila}>
      <Apunte
        seccion="taller"
        titulo={titulo}
        lineas={[unir(formatFechaCorta(fecha), kmSiHay(km), taller), descripcion]}
      />
    </View>
  );
}

/**
 * The title is the inspection's date; the result goes beside it as a badge, and the "app" badge is
 * decided from the text of the notes.
 */
export function FilaInspeccion({ inspeccion }: { inspeccion: Inspeccion }) {
  const { fecha_inspeccion, resultado, notas, estacion, km, fecha_vencimiento } = inspeccion;
  // Drives both the icon and the badge, so they cannot disagree. An inspection without a result
  // has no result badge.
  const mal = esDesfavorable(resultado);
  return (
    <View style={styles.fila}>
      <Apunte
        seccion="itv"
        titulo={formatFechaCorta(fecha_inspeccion)}
        color={mal ? tone.danger : undefined}
        lineas={[
          unir(estacion, kmSiHay(km), fecha_vencimiento && `Vence ${formatFechaCorta(fecha_vencimiento)}`),
        ]}
      >
        {resultado ? (
          <Insignia
            color={mal ? tone.danger : tone.success}
            background={mal ? tone.dangerSoft : tone.successSoft}
          >
            {etiquetaResultado(resultado)}
          </Insignia>
        ) : null}
        {esDeLaApp(notas) ? (
          <Insignia color={tone.muted} background={slate[100]}>
            app
          </Insignia>
        ) : null}
      </Apunte>
    </View>
  );
}

/**
 * fila gives the rows that cannot be pressed the horizontal layout that Apunte relies on.
 */
const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
  },
  textos: { flex: 1 },
  titulo: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
});

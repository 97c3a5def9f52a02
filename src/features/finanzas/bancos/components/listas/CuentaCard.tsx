/*
 * Shows one bank account as a pressable card: name and number, balances, and a foot with the date
 * last loaded and the count of pending movements. The accounting balance appears only when
 * `saldosDifieren` finds that it departs from the bank's. Lateness comes in from outside as a
 * number of days and changes the icon, colour, wording and role of the date badge together. The
 * whole card has one action, `onPress`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { type CuentaBancaria, Importe, TINTES } from '@/features/finanzas/base';
import { formatoEuro } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { saldosDifieren, textoUltimoCargado } from '../../rules/listas';

const { ambar, azul, verde, violeta } = TINTES;

/**
 * One labelled amount. `valor` may be null and is passed on as it is, so `Importe` decides how a
 * missing balance looks. Two of these share the line equally, and one alone takes all of it.
 */
const Saldo = ({ etiqueta, valor, color }: { etiqueta: string; valor: number | null; color?: string }) => (
  <View style={styles.saldo}>
    <Text variant="caption" tone="muted">
      {etiqueta}
    </Text>
    <Importe valor={valor} lightColor={color} />
  </View>
);

interface CuentaCardProps {
  cuenta: CuentaBancaria;
  /** Null while its statements are up to date. */
  diasAtraso: number | null;
  onPress: () => void;
}

/**
 * The card's label repeats name, bank balance and pending count in one sentence, so a screen
 * reader gets them without walking through the parts. The accounting balance and the lateness are
 * not in that sentence.
 */
export function CuentaCard({ cuenta, diasAtraso, onPress }: CuentaCardProps) {
  const { nombre, saldo_banco, saldo_contable, movimientos_pendientes: pendientes } = cuenta;
  // The masked IBAN comes first, then the account's code. An empty string is not replaced by the
  // code, but the truth test further down then hides the line.
  const numero = cuenta.iban_mascarado ?? cuenta.cuenta_codigo;
  // Only null means up to date: 0 days would still draw the warning. The late badge also asks for
  // more width, as its text is longer: at a font scale of 1.5 its basis is 300 against 210 for the
  // plain date.
  const atrasada = diasAtraso !== null;
  // On a narrow card the badge goes below the date, which would else be a column of single words.
  const flexBasis = (atrasada ? 200 : 140) * useWindowDimensions().fontScale;
  return (
    <CardPulsable
      label={`${nombre}, saldo ${formatoEuro(saldo_banco)}, ${pendientes} pendientes`}
      hint="Abre los movimientos de la cuenta"
      style={styles.card}
      onPress={onPress}
    >
      <View style={styles.linea}>
        <View style={styles.saldo}>
          <Text variant="headline" numberOfLines={1}>
            {nombre}
          </Text>
          {numero ? (
            <Text variant="caption" tone="muted" figures>
              {numero}
            </Text>
          ) : null}
        </View>
        <Icono name="chevron-right" color={slate[400]} />
      </View>
      <View style={styles.linea}>
        <Saldo etiqueta="Saldo del banco" valor={saldo_banco} />
        {saldosDifieren(saldo_banco, saldo_contable) ? (
          <Saldo etiqueta="Saldo contable" valor={saldo_contable} color={violeta.color} />
        ) : null}
      </View>
      <View style={[styles.linea, styles.pie]}>
        <View
          role={atrasada ? 'alert' : undefined}
          style={[styles.ultimo, { flexBasis }, atrasada && styles.atrasado]}
        >
          <Icono
            name={atrasada ? 'alert-triangle' : 'calendar'}
            size={14}
            color={atrasada ? ambar.color : slate[500]}
          />
          <Text
            variant="caption"
            strong={atrasada}
            tone={atrasada ? 'warning' : 'muted'}
            style={styles.saldo}
          >
            {unir(textoUltimoCargado(cuenta.fecha_saldo_banco), atrasada && `${diasAtraso} días`)}
          </Text>
        </View>
        {pendientes > 0 ? (
          <Insignia color={azul.color} background={azul.fondo}>{`${pendientes} pendientes`}</Insignia>
        ) : (
          <Insignia icon="check" color={verde.color} background={verde.fondo}>
            Al día
          </Insignia>
        )}
      </View>
    </CardPulsable>
  );
}

/**
 * `saldo` is just `flex: 1`, and the name block and the date text use it too, so a change made for
 * the balances moves those as well. `pie` must keep its wrap, or the badge could not drop to a
 * second line.
 */
const styles = StyleSheet.create({
  card: { gap: space.m },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  saldo: { flex: 1 },
  pie: { flexWrap: 'wrap' },
  ultimo: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  atrasado: { padding: 6, borderRadius: radius.s, backgroundColor: ambar.fondo },
});

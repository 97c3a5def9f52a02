/*
 * Shows one contract to the instructor, with its terms, its progress and the actions its state
 * allows. The card keeps no state: texts and decisions come from the contract rules, and presses
 * go back to the caller. Two choices shape it. A problem text, if there is one, takes the place of
 * the progress bar, and the state decides whether there are actions at all and whether a class can
 * be registered yet.
 */
import { StyleSheet, View } from 'react-native';

import { Barra } from '@/shared/ui/basics/Barra';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { llamar } from '@/shared/ui/feedback/llamar';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { CONFIRMAR_COLOR } from '../../colores';
import {
  admiteRegistrarClase,
  esContratoVivo,
  estadoEnPalabras,
  textoCajaRoja,
  textoCondiciones,
  textoProgreso,
} from '../../rules/contratos';
import { nombreRango } from '../../rules/rangos';
import { porcentajeProgreso } from '../../rules/textos';
import type { ContratoBolsa } from '../../services/contratos';
import { disposicion } from '../disposicion';
import { EstadoContratoChip } from '../EstadoContratoChip';
import { RangoChip } from '../RangoChip';
import { LimiteContrato } from './LimiteContrato';

/**
 * Look of the register button while the state is `en_plazo`. It leaves `variant` out, so the
 * button keeps its default one.
 */
const FALTA_LA_PRIMERA = { accent: CONFIRMAR_COLOR };
/**
 * Look of the same button in the other states that admit a class. `as const` keeps `'outline'` a
 * literal type; as a plain string it would not fit a prop that takes a fixed set of variants.
 */
const YA_EMPEZADO = { variant: 'outline', accent: tone.ink } as const;

interface ContratoCardProps {
  contrato: ContratoBolsa;
  /**
   * Takes no arguments: the caller has to bind the contract itself, as it does for `onCancelar`.
   */
  onRegistrarClase: () => void;
  /**
   * Offered for each live contract, also while the student's signature is pending.
   */
  onCancelar: () => void;
}

/**
 * The actions are nested: `esContratoVivo` opens the block, then `admiteRegistrarClase` chooses
 * between the register button and the waiting text. A state that admits classes but is not live
 * would therefore show no button.
 */
export function ContratoCard({ contrato, onRegistrarClase, onCancelar }: ContratoCardProps) {
  const { estado, rango, alumno } = contrato;
  const nombre = alumno.nombre_completo;
  // Trimmed so that a missing number and one made of blanks both count as none: `'  '` becomes an
  // empty text, and the separator and the link are left out together. The link calls this trimmed
  // value; the non-breaking spaces are only in the text shown.
  const telefono = alumno.telefono?.trim();
  // Null means no problem. Otherwise the card gets the alert border, and the text replaces both
  // the bar and its caption.
  const problema = textoCajaRoja(contrato);
  return (
    <Card
      variant="outlined"
      role="group"
      aria-label={`Contrato con ${nombre}, ${estadoEnPalabras(estado)}`}
      style={[disposicion.tarjeta, problema !== null && disposicion.alerta]}
    >
      <View style={disposicion.suelta}>
        <Text variant="headline" numberOfLines={1} style={[disposicion.empuja, styles.nombre]}>
          {nombre}
        </Text>
        <View style={disposicion.fila}>
          <RangoChip rango={rango} label={nombreRango(rango).toUpperCase()} />
          <EstadoContratoChip estado={estado} />
        </View>
      </View>
      <Text tone="muted">
        {textoCondiciones(contrato)}
        {telefono ? ' · ' : null}
        {telefono ? (
          <Text
            tone="accent"
            role="link"
            aria-label={`Llamar a ${nombre}`}
            onPress={() => llamar(telefono)}
            style={styles.telefono}
          >
            {/* A number is not broken over two lines. */}
            {telefono.replaceAll(' ', '\u00a0')}
          </Text>
        ) : null}
      </Text>
      <LimiteContrato contrato={contrato} />
      {problema ? (
        <LineaAviso tone="danger">{problema}</LineaAviso>
      ) : (
        <>
          <Barra
            thin
            label="Clases firmadas"
            color={CONFIRMAR_COLOR}
            percent={porcentajeProgreso(contrato.clases_firmadas, contrato.minimo_clases)}
          />
          <Text variant="caption" tone="muted">
            {textoProgreso(contrato)}
          </Text>
        </>
      )}
      {esContratoVivo(estado) ? (
        <View style={styles.acciones}>
          {admiteRegistrarClase(estado) ? (
            <Button
              {...(estado === 'en_plazo' ? FALTA_LA_PRIMERA : YA_EMPEZADO)}
              fullWidth
              icon="edit-2"
              aria-label={`Registrar clase con ${nombre}`}
              onPress={onRegistrarClase}
              style={styles.registrar}
            >
              Registrar clase
            </Button>
          ) : (
            <Text strong tone="warning" style={disposicion.centrado}>
              Esperando la firma del alumno
            </Text>
          )}
          <Button
            variant="ghost"
            size="sm"
            accent={tone.danger}
            aria-label={`Cancelar el contrato con ${nombre}`}
            onPress={onCancelar}
            style={styles.cancelar}
          >
            Cancelar contrato
          </Button>
        </View>
      ) : null}
    </Card>
  );
}

/**
 * The negative bottom margin of `acciones` takes back `space.s` under the small cancel button,
 * which would otherwise leave the card looking bottom-heavy.
 */
const styles = StyleSheet.create({
  // On a phone the chips go below the name, in every card alike.
  nombre: { flexBasis: 260 },
  telefono: { textDecorationLine: 'underline' },
  acciones: { gap: space.s, marginTop: space.xs, marginBottom: -space.s },
  registrar: { minHeight: touchTarget },
  cancelar: { alignSelf: 'center' },
});

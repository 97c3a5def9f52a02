/*
 * Writes the line of a contract card that tells the deadline for the first class, worded by
 * whether the term is still running.
 */
import { View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';

import { correElPlazo } from '../../rules/contratos';
import { colorDiasRestantes, formatearFechaCorta, textoDiasRestantes } from '../../rules/tiempo';
import type { ContratoBolsa } from '../../services/contratos';
import { disposicion } from '../disposicion';

/** The day before which the first class is due, and how many are left while that matters. */
export function LimiteContrato({ contrato }: { contrato: ContratoBolsa }) {
  // An empty result drops the whole line, days included. When shown, its first space is made
  // non-breaking, so a text such as "12 mar" stays in one piece.
  const fecha = formatearFechaCorta(contrato.fecha_limite_inicio);
  if (!fecha) return null;
  // Decides the wording and the day count together, so a term that no longer runs never shows days
  // left.
  const corre = correElPlazo(contrato.estado);
  // Null hides the count. Zero does not, because the check below is against null: the last day
  // still gets its text and colour.
  const dias = corre ? contrato.dias_restantes : null;
  return (
    <View style={disposicion.fila}>
      <Text variant="caption" tone="muted" style={disposicion.resto}>
        {corre ? 'Primera clase antes del ' : 'Límite de primera clase: '}
        <Text variant="caption" strong>
          {fecha.replace(' ', '\u00a0')}
        </Text>
      </Text>
      {dias === null ? null : (
        <Text variant="caption" strong style={{ color: colorDiasRestantes(dias) }}>
          {textoDiasRestantes(dias)}
        </Text>
      )}
    </View>
  );
}

/*
 * Edits the conditions of a new offer: price, term, places and whether it starts active. The draft
 * belongs to the parent, and each control sends back just the field it changed. What is shown for
 * price and term comes from resolving the draft against the instructor's status, so an independent
 * offer gets editable controls and one under a school gets plain text in their place. Places and
 * activation are editable in both cases.
 */
import { View } from 'react-native';

import { contar } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';

import { limpiarPrecio, resolverOferta } from '../../rules/nuevaOferta';
import { nombreCortoRango, PLAZO_MAX_DIAS, PLAZO_MIN_DIAS } from '../../rules/rangos';
import { disposicion } from '../disposicion';
import { RangoChip } from '../RangoChip';
import type { CamposProps } from './campos';
import { Stepper } from './Stepper';

/**
 * Upper end of the places stepper: from 49 one press gives 50, and there the plus button goes off.
 * The lower end is 1, so the control cannot step down to an offer without places.
 */
const PLAZAS_MAX = 50;

/** Price, term and places. A school that has the instructor on its staff fixes the first two. */
export function CamposCondiciones({ estado, borrador, onChange }: CamposProps) {
  // Worked out again on each render, so the rank chip follows the stepper at once. `plazo` is the
  // resolved term: the stepper shows it and steps from it, but writes its result to `dias` in the
  // draft. `adscrita` may be missing, which is why the school's price and name have fallback
  // texts.
  const { independiente, adscrita, plazo, rango, sobreTecho } = resolverOferta(borrador, estado);
  // Built on each render but shown only when the offer is independent and its rank is above the
  // ceiling. A school's term cannot be changed here, so the message would leave the user nothing
  // to correct.
  const avisoTecho = `Tu techo actual es ${nombreCortoRango(estado.techo_rango)}: no puedes publicar ${nombreCortoRango(rango)} todavía.`;
  return (
    <>
      {independiente ? (
        <Campo
          label="PRECIO POR CLASE · lo cobras tú"
          accessibilityLabel="Precio por clase en euros"
          help={`comisión de red sobre clase firmada: ${estado.comision_red_pct} %`}
          keyboardType="decimal-pad"
          placeholder="0"
          right={<Text tone="muted">€</Text>}
          value={borrador.precio}
          onChangeText={(texto) => onChange({ precio: limpiarPrecio(texto) })}
        />
      ) : (
        <Etiqueta label="PRECIO POR CLASE">
          <View style={disposicion.suelta}>
            <Text variant="headline">
              {adscrita?.precio_clase ? `${adscrita.precio_clase} €` : 'Tarifa de la autoescuela'}
            </Text>
            <Text variant="caption" tone="muted">{`cobra ${adscrita?.nombre ?? 'la autoescuela'}`}</Text>
          </View>
        </Etiqueta>
      )}

      <Etiqueta
        label="PRIMERA CLASE EN"
        help={independiente ? undefined : 'lo fija la autoescuela'}
        error={independiente && sobreTecho ? avisoTecho : null}
      >
        <View role="group" aria-label="Primera clase en" style={disposicion.suelta}>
          {independiente ? (
            <Stepper
              valor={plazo}
              min={PLAZO_MIN_DIAS}
              max={PLAZO_MAX_DIAS.vip}
              texto={contar(plazo, 'día')}
              onChange={(dias) => onChange({ dias })}
            />
          ) : (
            <Text variant="headline">{contar(plazo, 'día')}</Text>
          )}
          <RangoChip rango={rango} plazoDias={plazo} />
        </View>
      </Etiqueta>

      <Etiqueta label="PLAZAS" help="se descuentan al confirmar">
        <View role="group" aria-label="Plazas" style={disposicion.fila}>
          <Stepper
            valor={borrador.plazas}
            min={1}
            max={PLAZAS_MAX}
            texto={contar(borrador.plazas, 'alumno')}
            onChange={(plazas) => onChange({ plazas })}
          />
        </View>
      </Etiqueta>

      <FilaInterruptor
        label="Activar al publicar"
        value={borrador.activar}
        onChange={(activar) => onChange({ activar })}
      />
    </>
  );
}

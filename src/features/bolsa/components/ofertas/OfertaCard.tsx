/*
 * Shows one published offer with its price, places and zones, and a switch to pause or activate
 * it. The card keeps no state: the switch reads the offer's own state and reports the wish to
 * change it, so it settles when the caller passes an updated offer. Names of school, permit and
 * zones arrive already resolved to text. Whether the offer is under a school changes the wording
 * around the price and adds a note on who sets it.
 */
import { StyleSheet, View } from 'react-native';

import { formatEuros } from '@/shared/format/dinero';
import { Card } from '@/shared/ui/basics/Card';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { Interruptor } from '@/shared/ui/forms/Interruptor';
import { slate, tone } from '@/shared/ui/theme/tokens';

import { textoPlazas } from '../../rules/ofertas';
import { SIN_DATO } from '../../rules/textos';
import type { OfertaBolsa } from '../../services/ofertas';
import { disposicion } from '../disposicion';
import { RangoChip } from '../RangoChip';

interface OfertaCardProps {
  oferta: OfertaBolsa;
  autoescuela: string;
  permiso: string;
  /**
   * Names ready to show, joined with commas on two lines at most. An empty list drops the line.
   */
  zonas: string[];
  /**
   * Disables the switch while a change is under way, so a second one can't start from this card.
   */
  cambiando: boolean;
  onToggle: (activa: boolean) => void;
}

export function OfertaCard({ oferta, autoescuela, permiso, zonas, cambiando, onToggle }: OfertaCardProps) {
  const { estado, sombrero, precio_clase } = oferta;
  // Only `activa` turns the switch on. A paused offer and a full one both show it off, labelled
  // "Activar oferta"; the badge tells them apart.
  const activa = estado === 'activa';
  const adscrito = sombrero === 'adscrito';
  // Stands in for a null price only: an offer under a school says "Tarifa", an independent one the
  // common no-data mark. A price of 0 is not null and is formatted as an amount.
  const sinPrecio = adscrito ? 'Tarifa' : SIN_DATO;
  return (
    <Card
      variant="outlined"
      role="group"
      aria-label={`Oferta ${permiso} ${autoescuela}`}
      style={[disposicion.tarjeta, estado === 'pausada' && styles.pausada]}
    >
      <View style={disposicion.fila}>
        <Text variant="caption" tone="muted" strong style={disposicion.resto}>
          {`${sombrero === 'independiente' ? 'INDEPENDIENTE' : 'ADSCRITO'} · ${autoescuela.toUpperCase()}`}
        </Text>
        <Interruptor
          label={activa ? 'Pausar oferta' : 'Activar oferta'}
          value={activa}
          disabled={cambiando}
          onChange={onToggle}
        />
      </View>
      <View style={disposicion.suelta}>
        <Text variant="headline">{`Permiso ${permiso}`}</Text>
        <RangoChip rango={oferta.rango} plazoDias={oferta.plazo_dias} />
        {estado === 'pausada' || estado === 'completa' ? (
          <Insignia color={tone.muted} background={slate[200]}>
            {estado.toUpperCase()}
          </Insignia>
        ) : null}
      </View>
      {zonas.length > 0 ? (
        <Text tone="muted" numberOfLines={2}>
          {zonas.join(', ')}
        </Text>
      ) : null}
      <View style={[disposicion.suelta, styles.precio]}>
        <Text variant="title" figures style={disposicion.empuja}>
          {precio_clase === null ? sinPrecio : formatEuros(precio_clase)}
          <Text variant="caption" tone="muted" style={styles.unidad}>
            {adscrito ? ` tarifa de ${autoescuela}` : ' la clase'}
          </Text>
        </Text>
        <Text variant="caption" strong figures>
          {textoPlazas(oferta.plazas_libres, oferta.plazas_total)}
        </Text>
      </View>
      {adscrito ? (
        <Text
          variant="caption"
          tone="muted"
        >{`Cobra ${autoescuela} · precio y plazo los fija la autoescuela`}</Text>
      ) : null}
    </Card>
  );
}

/**
 * Fading is for paused offers alone; a full one keeps its opacity and differs by its badge.
 * `baseline` lines up the large price with the small count of places beside it.
 */
const styles = StyleSheet.create({
  pausada: { opacity: 0.7 },
  // Inside the price, whose type it would take over.
  unidad: { fontWeight: '400', letterSpacing: 0, lineHeight: 28 },
  precio: { alignItems: 'baseline' },
});

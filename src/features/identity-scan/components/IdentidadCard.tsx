/*
 * Draws one saved identity record as an outlined card, from top to bottom: document type and
 * origin, photo with number, name and address, then saving date and sex. It holds no state and
 * calls nothing back, so what it shows depends on the record passed in alone. Parts whose value is
 * missing are mostly left out, while the type and the date keep their place so that the rows hold
 * their shape.
 */
import { Image, StyleSheet, View } from 'react-native';

import { fechaConAnio } from '@/shared/format/calendario';
import { juntar } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import type { IdentidadDocumento } from '../services/documentService';
import { InsigniaOrigen } from './InsigniaOrigen';

/** A stored identity. */
export function IdentidadCard({ identidad }: { identidad: IdentidadDocumento }) {
  // A missing type becomes a dash, but a missing date becomes an empty text rather than nothing:
  // the bottom row spreads its children apart, and with a single child the sex would slide to the
  // left edge. The badge gets the raw origin in capitals as its text, which takes the place of the
  // label it would otherwise look up.
  const nombre = juntar(' ', identidad.nombre, identidad.apellido1, identidad.apellido2);
  return (
    <Card variant="outlined" style={styles.tarjeta}>
      <View style={styles.fila}>
        <Text variant="caption" strong tone="white" style={styles.tipo}>
          {identidad.documento_tipo ?? '—'}
        </Text>
        {identidad.origen ? (
          <InsigniaOrigen origen={identidad.origen} texto={identidad.origen.toUpperCase()} />
        ) : null}
      </View>
      <View style={styles.persona}>
        {identidad.foto_base64 ? (
          <Image
            source={{ uri: `data:image/jpeg;base64,${identidad.foto_base64}` }}
            style={styles.foto}
            resizeMode="cover"
            alt=""
          />
        ) : null}
        <View style={styles.datos}>
          <Text variant="title" figures style={styles.numero}>
            {identidad.documento_numero}
          </Text>
          <Text>{nombre}</Text>
          {identidad.direccion ? (
            <View style={styles.direccion}>
              <Icono name="map-pin" size={13} color={slate[500]} />
              <Text variant="caption" tone="muted" numberOfLines={2} style={styles.datos}>
                {identidad.direccion}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
      <View style={styles.fila}>
        <Text variant="caption" tone="muted">
          {identidad.created_at ? fechaConAnio(new Date(identidad.created_at)) : ''}
        </Text>
        {identidad.sexo ? (
          <Text variant="caption" tone="muted">
            {identidad.sexo === 'M' ? '♂ Masculino' : '♀ Femenino'}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * datos serves twice: it gives the column beside the photo the width that is left, and it makes
 * the address wrap next to its pin instead of running out of the card.
 */
const styles = StyleSheet.create({
  tarjeta: { gap: space.m },
  fila: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tipo: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: KovriColors.blue,
  },
  persona: { flexDirection: 'row', gap: space.m },
  foto: { width: 48, height: 60, borderRadius: radius.s, backgroundColor: slate[100] },
  datos: { flex: 1, gap: 2 },
  numero: { letterSpacing: 1 },
  direccion: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs, marginTop: 2 },
});

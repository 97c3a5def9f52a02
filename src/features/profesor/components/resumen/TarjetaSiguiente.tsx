/*
 * Draws the card for what comes next: a class, a course session or nothing. For a class or a
 * session, textoSiguiente writes the three texts and a press leads on; on a free stretch a quiet
 * card that cannot be pressed takes its place.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { Siguiente } from '../../rules/resumen';
import { textoSiguiente } from '../../rules/textoSiguiente';
import { IconoSesion } from './IconoSesion';

interface TarjetaSiguienteProps {
  siguiente: Siguiente;
  ahora: number;
  /**
   * Gets the id of the class. A session has no such call: pressing it runs onAgenda, without
   * saying which one it was.
   */
  onClase: (id: number) => void;
  onAgenda: () => void;
}

/** What comes next: the one thing on the home that stands out. */
export function TarjetaSiguiente({ siguiente, ahora, onClase, onAgenda }: TarjetaSiguienteProps) {
  // Has to return before the rest: from here on siguiente is known to hold a class or a session,
  // which the press handler below relies on.
  if (siguiente.tipo === 'libre')
    return (
      <Card variant="outlined" style={styles.linea}>
        <Icono name="coffee" color={tone.muted} />
        <Text tone="muted">Sin clases programadas</Text>
      </Card>
    );
  const { etiqueta, titulo, detalle } = textoSiguiente(siguiente, ahora);
  return (
    <Fila
      style={styles.tarjeta}
      onPress={() => (siguiente.tipo === 'sesion' ? onAgenda() : onClase(siguiente.clase.id))}
    >
      <View style={styles.textos}>
        <Text variant="caption" strong style={styles.etiqueta}>
          {etiqueta}
        </Text>
        <View style={styles.linea}>
          {siguiente.tipo === 'sesion' ? <IconoSesion sesion={siguiente.sesion} size={32} /> : null}
          <Text variant="title" numberOfLines={siguiente.tipo === 'sesion' ? 1 : 2} style={styles.textos}>
            {titulo}
          </Text>
        </View>
        <Text tone="muted" figures>
          {detalle}
        </Text>
      </View>
    </Fila>
  );
}

/**
 * Two styles serve twice. linea lays out the free card and the row of the title; textos is the
 * outer column and also the title itself, where flex: 1 gives it the width left beside the icon.
 */
const styles = StyleSheet.create({
  tarjeta: {
    paddingVertical: space.l,
    paddingLeft: space.l,
    borderColor: tone.navySoft,
    backgroundColor: tone.navySoft,
  },
  textos: { flex: 1, gap: space.xs },
  etiqueta: { color: tone.navy, textTransform: 'uppercase', letterSpacing: 0.4 },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});

/*
 * Shows the outcome of a save as a heading block, followed by two blocks that depend on the
 * result. Data that was not stored comes as a warning when `noGuardado` has entries, and the steps
 * still open come as a card when `pasosPendientes` has some. Everything is derived from
 * `resultado`, with no state or callbacks here.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { labelPaso, lineaGuardado } from '../../rules/firma/expediente';
import type { ResultadoGuardado } from '../../types';

/** That the procedure is saved, what was entered and did not go with it, and what its file still lacks. */
export function EstadoExpediente({ resultado }: { resultado: ResultadoGuardado }) {
  // `pasosPendientes` may be missing, which hides its card just as an empty list does.
  // `noGuardado` has to be an array, since its length is read without a check.
  const { tramiteId, pasosPendientes, noGuardado } = resultado;
  // The unsaved values are joined into one selectable text, a line per entry in the form
  // `etiqueta: valor`, so that they can be copied out in one go. The pending rows use their index
  // as key, which is enough because they keep no state of their own.
  return (
    <>
      <View style={styles.cabecera}>
        <View style={styles.sello}>
          <Icono name="check" size={30} color={tone.white} />
        </View>
        <Text variant="title" accessibilityRole="header">
          Trámite guardado
        </Text>
        <Text tone="muted" style={styles.linea}>
          {lineaGuardado(tramiteId, pasosPendientes)}
        </Text>
      </View>
      {noGuardado.length > 0 ? (
        <LineaAviso tone="warning" title="Estos datos no se han guardado en el trámite. Añádelos en la web:">
          <Text selectable tone="warning">
            {noGuardado.map(({ etiqueta, valor }) => `${etiqueta}: ${valor}`).join('\n')}
          </Text>
        </LineaAviso>
      ) : null}
      {pasosPendientes?.length ? (
        <Card variant="outlined" style={styles.pendientes}>
          <TituloSeccion>Pendiente en el expediente</TituloSeccion>
          {pasosPendientes.map((id, i) => (
            <View key={i} style={styles.paso}>
              <Icono name="circle" size={14} color={signal.fair} />
              <Text style={styles.nombre}>{labelPaso(id)}</Text>
            </View>
          ))}
        </Card>
      ) : null}
    </>
  );
}

/**
 * `sello` is a circle because its radius of 28 is half of its 56 by 56 size; change the three
 * together.
 */
const styles = StyleSheet.create({
  cabecera: { alignItems: 'center', gap: space.xs },
  sello: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    marginBottom: space.xs,
    borderRadius: 28,
    backgroundColor: signal.good,
  },
  linea: { textAlign: 'center' },
  pendientes: { gap: space.s },
  paso: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  nombre: { flex: 1 },
});

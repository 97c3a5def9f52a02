/*
 * Draws the one request that the store holds as a sheet, either a notice or a list of options. An
 * answer goes through `elegir` into the store; once `respuesta` is set the sheet closes, and
 * `finalizar` runs after it has closed. The request has to stay in the store until then, or its
 * words would vanish before the sheet does.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../basics/Button';
import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { Hoja } from '../layers/Hoja';
import { space, tone } from '../theme/tokens';
import { FilaOpcion } from './FilaOpcion';
import { useHojaStore } from './useHojaStore';

/** Draws what `pedirOpcion` and `avisar` ask. Mounted once, above the navigation. */
export function HojaOpcionesHost() {
  const { peticion, respuesta, elegir, finalizar } = useHojaStore();
  if (!peticion) return null;

  // `id` keys the sheet, so a new request gets a fresh one and not the state of the last. The
  // sheet hides when `respuesta` is truthy, so an answer of null has to make it truthy as well.
  const { id, tipo, titulo, texto, opciones, boton, icon } = peticion;
  // A notice is only acknowledged, so dismissing it answers 'ok' just like its button; a question
  // that is dismissed or cancelled answers null.
  const esAviso = tipo === 'aviso';
  const centred = esAviso && styles.centred;
  return (
    <Hoja
      key={id}
      visible={!respuesta}
      label={titulo}
      onClose={() => elegir(esAviso ? 'ok' : null)}
      onClosed={finalizar}
      footer={
        esAviso ? (
          <Button size="lg" fullWidth style={styles.acknowledge} onPress={() => elegir('ok')}>
            {boton}
          </Button>
        ) : (
          <Button size="lg" fullWidth variant="ghost" onPress={() => elegir(null)}>
            {boton}
          </Button>
        )
      }
    >
      <View style={styles.head}>
        {esAviso && icon ? (
          <View style={styles.circle}>
            <Icono name={icon} size={24} color={tone.navy} />
          </View>
        ) : null}
        <Text variant="title" accessibilityRole="header" style={centred}>
          {titulo}
        </Text>
        {texto ? (
          <Text tone="muted" style={centred}>
            {texto}
          </Text>
        ) : null}
      </View>
      {opciones.map((opcion) => (
        <FilaOpcion key={opcion.key} opcion={opcion} onPress={() => elegir(opcion.key)} />
      ))}
    </Hoja>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.xs, paddingBottom: space.xs },
  centred: { textAlign: 'center' },
  circle: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    marginBottom: space.s,
    borderRadius: 24,
    backgroundColor: tone.navySoft,
  },
  acknowledge: { backgroundColor: tone.navy },
});

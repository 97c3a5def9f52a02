import { Pressable, StyleSheet, View } from 'react-native';

import {
  useSetVistaAgenda,
  useVistaAgenda,
  VISTA_AGENDA_OPCIONES,
  type VistaAgenda,
} from '@/features/agenda';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { Asunto, Seccion } from '@/shared/ui/basics/Seccion';

export function SeccionAgenda() {
  const vista = useVistaAgenda();
  const setVista = useSetVistaAgenda();

  async function elegirVista(valor: VistaAgenda) {
    if (valor === vista) return;
    if (await setVista(valor)) showToast('Tipo de agenda guardado.', 'success', 'Agenda');
    else
      showToast('Guardado en este móvil. No se pudo actualizar tu ficha; se reintentará.', 'info', 'Agenda');
  }

  return (
    <Seccion titulo="Agenda">
      <Asunto
        icon="calendar"
        titulo="Tipo de agenda"
        detalles={['Cómo se muestran tus clases en la pestaña Agenda.']}
      />
      <View accessibilityRole="radiogroup" aria-label="Tipo de agenda">
        {VISTA_AGENDA_OPCIONES.map(({ value, label, detalle }) => (
          <Pressable
            key={value}
            accessibilityRole="radio"
            aria-checked={value === vista}
            onPress={() => void elegirVista(value)}
            style={styles.opcion}
          >
            <View style={[styles.circulo, value === vista && styles.elegido]}>
              {value === vista ? <Icono name="check" size={14} color={tone.white} /> : null}
            </View>
            <View style={styles.textos}>
              <Text strong={value === vista}>{label}</Text>
              <Text variant="caption" tone="muted">
                {detalle}
              </Text>
            </View>
          </Pressable>
        ))}
      </View>
    </Seccion>
  );
}

const styles = StyleSheet.create({
  opcion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    borderTopWidth: 1,
    borderTopColor: slate[100],
  },
  circulo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: slate[400],
  },
  elegido: { borderColor: tone.navy, backgroundColor: tone.navy },
  textos: { flex: 1 },
});

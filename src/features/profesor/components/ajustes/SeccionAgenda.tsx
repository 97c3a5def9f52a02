/*
 * Lets the user pick how the agenda is shown, as a radio group built from VISTA_AGENDA_OPCIONES.
 * The current value comes from useVistaAgenda and a new one goes out through useSetVistaAgenda, so
 * the section keeps no copy of its own. A toast then tells how the saving ended.
 */
import { StyleSheet, View } from 'react-native';

import {
  useSetVistaAgenda,
  useVistaAgenda,
  VISTA_AGENDA_OPCIONES,
  type VistaAgenda,
} from '@/features/agenda';
import { Asunto, Seccion } from '@/shared/ui/basics/Seccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { space } from '@/shared/ui/theme/tokens';

export function SeccionAgenda() {
  const vista = useVistaAgenda();
  const setVista = useSetVistaAgenda();

  async function elegirVista(valor: VistaAgenda) {
    // Pressing the option that is already chosen saves nothing and shows no toast.
    if (valor === vista) return;
    // A falsy result is told as information, not as an error: by the text, the choice is kept on
    // this phone and will be sent later.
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
      <View accessibilityRole="radiogroup" aria-label="Tipo de agenda" style={styles.opciones}>
        {VISTA_AGENDA_OPCIONES.map(({ value, label, detalle }) => (
          <FilaRadio
            key={value}
            titulo={label}
            detalle={detalle}
            elegida={value === vista}
            onPress={() => void elegirVista(value)}
          />
        ))}
      </View>
    </Seccion>
  );
}

const styles = StyleSheet.create({ opciones: { gap: space.s } });

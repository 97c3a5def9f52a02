/*
 * Frames the job board: a row of segments on top and the screen of the chosen one below.
 * `useSeccion` holds the choice, which both marks the segment and picks the component from
 * `PANTALLAS`. The status and candidates queries are read here only to feed the badge on the
 * candidates segment.
 */
import { StyleSheet, View } from 'react-native';

import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Accent } from '@/shared/ui/theme/Accent';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { BOLSA_COLOR } from '../colores';
import { Segmented } from '../components/Segmented';
import { type SeccionBolsa, useSeccion } from '../hooks/useSeccion';
import { useBolsaEstado, useCandidatos } from '../queries';
import { CandidatosScreen } from './CandidatosScreen';
import { ContratosScreen } from './ContratosScreen';
import { OfertasScreen } from './OfertasScreen';
import { ReputacionScreen } from './ReputacionScreen';

/**
 * The keys are the values that `useSeccion` yields and the segments send back, so a new section
 * needs an entry both here and in the options.
 */
const PANTALLAS = {
  ofertas: OfertasScreen,
  candidatos: CandidatosScreen,
  contratos: ContratosScreen,
  reputacion: ReputacionScreen,
};

/** The job board's tab. It watches the candidates whatever segment it shows. */
export function BolsaScreen() {
  const [seccion, elegir] = useSeccion();
  const estado = useBolsaEstado().data;
  // Once loaded, its length is the badge, even when it is 0; until then the pending count of the
  // status stands in.
  const candidatos = useCandidatos().data;
  // Only the chosen screen is mounted. Changing segment unmounts the previous one and drops its
  // local state, such as the contracts filter. The capital letter is needed for JSX to take it as
  // a component.
  const Seccion = PANTALLAS[seccion];
  return (
    <Accent value={BOLSA_COLOR}>
      <Pantalla scroll={false}>
        <View style={styles.segmentos}>
          <Segmented<SeccionBolsa>
            options={[
              { value: 'ofertas', label: 'Ofertas' },
              {
                value: 'candidatos',
                label: 'Candidatos',
                badge: candidatos?.length ?? estado?.candidatos_pendientes,
              },
              { value: 'contratos', label: 'Contratos' },
              { value: 'reputacion', label: 'Reputación' },
            ]}
            value={seccion}
            onChange={elegir}
            activeColor={BOLSA_COLOR}
          />
        </View>
        <View style={styles.seccion}>
          <Seccion />
        </View>
      </Pantalla>
    </Accent>
  );
}

const styles = StyleSheet.create({
  segmentos: { ...columna, paddingHorizontal: gutter, paddingVertical: space.s },
  seccion: { flex: 1 },
});

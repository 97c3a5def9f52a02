/*
 * Chooses what the capture shows: the saved result, a wait or read error, or the current step
 * under its header. useCapturaTramite owns the draft and the operations on it; this component
 * passes them down and decides when a page is mounted afresh. The draft's key is provided through
 * ClaveCaptura to whatever the step renders.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { preguntarComoAlSalir } from '@/shared/navigation/useSalidaRetenida';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space, tone } from '@/shared/ui/theme/tokens';

import { useCapturaTramite } from '../hooks/useCapturaTramite';
import { ClaveCaptura } from '../hooks/useSinEntregar';
import type { PendienteOficina } from '../services/tramites';
import { CabeceraCaptura } from './CabeceraCaptura';
import { TramiteGuardadoStep } from './guardado/TramiteGuardadoStep';
import { PasoActual } from './PasoActual';
import { PendientesOficina } from './PendientesOficina';

interface CapturaWizardProps {
  /** None for a new procedure. */
  tramiteId?: number;
  pasosPendientes?: readonly string[];
  /** The office marked the contract as signed on paper. */
  contratoEnPapel?: boolean;
  /**
   * Shown above the first step and passed on to the steps.
   */
  pendientesOficina?: readonly PendienteOficina[];
  onCerrar: () => void;
}

/** A procedure's capture, step by step. Everything gathered is in its draft, so it can be left at any moment. */
export function CapturaWizard({
  tramiteId,
  pasosPendientes,
  contratoEnPapel = false,
  pendientesOficina = [],
  onCerrar,
}: CapturaWizardProps) {
  const captura = useCapturaTramite({ tramiteId, pasosPendientes });
  const { borrador, pasoActualId: paso, resultado } = captura;
  const escribiendo = useTecladoAbierto();

  // Checked before the draft, so that the outcome stays on screen whatever state the draft is in
  // after saving.
  if (resultado)
    return (
      <>
        <TramiteGuardadoStep resultado={resultado} onCerrar={onCerrar} />
        <SegundoToque />
      </>
    );
  // Covers a draft still being read and one that could not be read, which offers a retry. Below
  // this point draft and step are both present.
  if (!captura.listo || !borrador || !paso)
    return (
      <Pantalla>
        {captura.errorLectura ? (
          <ErrorCarga onRetry={captura.reintentarLectura} />
        ) : (
          <Cargando text="Preparando captura…" />
        )}
      </Pantalla>
    );

  // The two phone steps are one page, which keeps what was typed.
  const pagina = paso.startsWith('telefono_') ? 'telefonos' : paso;
  // The inner view's key remounts the page at each change of step, so one step's local state
  // cannot leak into the next. Going back or to the summary can therefore discard what a step has
  // not yet handed over, which is why both pass through preguntarComoAlSalir. Position
  // orden.length is one past the last step, that is, the summary. The office's list appears only
  // at the first position, and hides while the keyboard is open to leave room for the fields.
  return (
    <View style={styles.marco}>
      <CabeceraCaptura
        borrador={borrador}
        onAtras={() => preguntarComoAlSalir(captura.retroceder)}
        onResumen={() => preguntarComoAlSalir(() => captura.irAPaso(borrador.orden.length))}
        onCerrar={onCerrar}
      />
      {borrador.pasoActual === 0 && paso !== 'resumen' && pendientesOficina.length > 0 && !escribiendo ? (
        <ScrollView style={styles.tope} contentContainerStyle={styles.oficina}>
          <PendientesOficina pendientes={pendientesOficina} />
        </ScrollView>
      ) : null}
      <View key={pagina} style={styles.marco}>
        <ClaveCaptura value={borrador.clave}>
          <PasoActual
            paso={paso}
            borrador={borrador}
            captura={captura}
            contratoEnPapel={contratoEnPapel}
            pendientesOficina={pendientesOficina}
          />
        </ClaveCaptura>
        <SegundoToque />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  marco: { flex: 1, backgroundColor: tone.white },
  // The office's list does not scroll with the step, which needs room however long the list is.
  tope: { flexGrow: 0, maxHeight: '25%' },
  oficina: { ...columna, paddingTop: space.m, paddingHorizontal: gutter },
});

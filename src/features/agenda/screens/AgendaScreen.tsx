/*
 * Joins the hooks of the agenda to a list, a detail pane and a set of sheets. The route's
 * parameters and the chosen view determine the day, and day and view determine what is loaded;
 * list and sheets then share that same day and agenda. Taps in the list come back as one object of
 * actions, which navigate, open a sheet or select a class for the pane.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStableHandlers } from '@/shared/hooks/useStableHandlers';
import { useIr } from '@/shared/navigation/useIr';
import { DetailPlaceholder } from '@/shared/ui/screen/DetailPlaceholder';
import { SplitView } from '@/shared/ui/screen/SplitView';
import { resolveSelectionAction } from '@/shared/ui/theme/breakpoints';
import { slate } from '@/shared/ui/theme/tokens';
import { useMasterDetailMode } from '@/shared/ui/theme/useDeviceClass';

import { AgendaStream } from '../components/AgendaStream';
import type { AccionesAgenda } from '../components/dia/AccionesAgenda';
import { HojasAgenda } from '../components/HojasAgenda';
import { useCopiaResaltada } from '../hooks/acciones/useCopiaResaltada';
import { useAgendaCargada } from '../hooks/dia/useAgendaCargada';
import { useDiaAgenda } from '../hooks/dia/useDiaAgenda';
import { useHojasAgenda } from '../hooks/useHojasAgenda';
import { useVistaAgenda } from '../hooks/useVistaAgenda';
import { nombreAlumno } from '../rules/clase';
import { paramsFirmaSesion } from '../rules/sesion';
import { esVistaSemanal } from '../rules/vista';

interface AgendaScreenProps {
  /** Shows the selected class beside the list, in a wide window. */
  Panel?: ComponentType<{ claseId: number; onAfterCancel: () => void }>;
}

/** The instructor's hub: a day or a week of classes, course sessions and work events. */
export function AgendaScreen({ Panel }: AgendaScreenProps) {
  // The same object goes to the day's hook and to the sheets' hook, so a change to these
  // parameters concerns both.
  const params = useLocalSearchParams<{ dia?: string; agendar?: string; t?: string }>();
  const vista = useVistaAgenda();
  const dia = useDiaAgenda(params, esVistaSemanal(vista));
  const agenda = useAgendaCargada(dia, vista);
  const mode = useMasterDetailMode();
  // Set just when the mode calls for a local selection; null leaves the pane with its placeholder.
  const [seleccionada, setSeleccionada] = useState<number | null>(null);
  const ir = useIr();
  const hojas = useHojasAgenda(params);
  // The sheets set the highlight and the list shows it, so its state lives here, above both.
  const copia = useCopiaResaltada(agenda.clases);

  const acciones = useStableHandlers<AccionesAgenda>({
    onAbrirClase(claseId) {
      // The early return matters: without it a class selected for the pane would also be opened as
      // a screen of its own.
      if (resolveSelectionAction(mode) === 'select-local') return setSeleccionada(claseId);
      dia.conservarAlVolver();
      ir(`/(app)/(profesor)/clase/${claseId}`);
    },
    // Route parameters travel as text, so the id is turned into a string and a missing name into
    // an empty one.
    onFirmarClase: (clase) =>
      ir({
        pathname: '/(app)/(profesor)/asistencia/[claseId]',
        params: { claseId: String(clase.id), alumnoNombre: nombreAlumno(clase) ?? '' },
      }),
    onKmClase: ({ id }) => ir({ pathname: '/(app)/(profesor)/cierre/km', params: { claseId: String(id) } }),
    onFirmarSesion: (sesion) =>
      ir({ pathname: '/(app)/(profesor)/sesion-firma/[idSesion]', params: paramsFirmaSesion(sesion) }),
    // These three share one opener, whose first argument tells which sheet the class is for.
    onMenuClase: (clase) => hojas.deClase.abrir('menu', clase),
    onCancelarClase: (clase) => hojas.deClase.abrir('cancelar', clase),
    onReasignar: (clase) => hojas.deClase.abrir('reasignar', clase),
    onRecordar: hojas.deClase.recordar,
    onAbrirEvento: hojas.abrirEvento,
  });
  // The selection survives a change of mode, so it is masked here outside "split": a class picked
  // in a wide window would otherwise stay marked in a list that has no pane beside it.
  const marcas = {
    seleccionada: mode === 'split' ? seleccionada : null,
    resaltada: copia.resaltada,
    recordadas: hojas.deClase.recordatorios.recordadas,
  };

  // The key makes React mount a new panel for each class, so no local state of the previous one
  // carries over. A cancellation clears the selection, which brings the placeholder back; without
  // a `Panel` the placeholder stays even when a class is selected.
  return (
    <View style={styles.screen}>
      <SplitView
        mode={mode}
        master={
          <AgendaStream
            dia={dia}
            agenda={agenda}
            marcas={marcas}
            acciones={acciones}
            onAgendar={hojas.nuevas.abrir}
          />
        }
        detail={
          Panel && seleccionada !== null ? (
            <Panel key={seleccionada} claseId={seleccionada} onAfterCancel={() => setSeleccionada(null)} />
          ) : (
            <DetailPlaceholder
              icon="calendar"
              message="Selecciona una clase"
              hint="Toca una clase de la agenda para ver y editar su detalle aquí."
            />
          )
        }
      />
      <HojasAgenda
        hojas={hojas}
        dia={dia}
        agenda={agenda}
        onResaltar={copia.resaltar}
        onVerMisSolicitudes={() => ir('/(app)/(profesor)/mis-solicitudes')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: slate[50] },
});

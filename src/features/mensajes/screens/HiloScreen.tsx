/*
 * Shows one student's thread with the reply bar below it. `HiloScreen` turns the route's
 * parameters into an id and the names to show, and `Hilo` loads the thread. One list ref is shared
 * by the list and the reply hook, so that a reply that was taken scrolls the list to its end.
 * Opening a message's class leads to its day in the agenda, or to the class itself when its start
 * cannot be read.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useAlumnosAsignados } from '@/features/agenda';
import { useIr } from '@/shared/navigation/useIr';
import { parsePgTimestamp } from '@/shared/format/timestamp';
import { madridParts } from '@/shared/format/zonas';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { useIrAPestana } from '@/shared/navigation/useIrAPestana';
import { useVolver } from '@/shared/navigation/useVolver';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { BarraRespuesta } from '../components/BarraRespuesta';
import { BotonArchivar } from '../components/BotonArchivar';
import { irAlFinal, ListaMensajes, type ListaMensajesRef } from '../components/ListaMensajes';
import { useRespuesta } from '../hooks/useRespuesta';
import { useHilo } from '../queries';
import type { ClaseHilo } from '../services/mensajes';

/** The conversation with one student. */
export function HiloScreen() {
  const params = useLocalSearchParams<{ alumnoId: string; nombre?: string; archivada?: string }>();
  // With `null` the screen stops at a notice. `Hilo` is mounted only with a number, so no thread
  // is requested for a link without a valid id.
  const alumnoId = idDeEnlace(params.alumnoId);
  const asignados = useAlumnosAsignados().data?.alumnos;
  const conocido = String(params.nombre ?? '').trim();
  // A notification brings no name, and the list only the beginning of it.
  const completo =
    asignados?.find(({ alumno_persona_id }) => alumno_persona_id === alumnoId)?.nombre_completo || conocido;
  // For "Lucía Marín" the reply bar gets "Lucía". Without a name in the route the split leaves one
  // empty string, which `||` turns into "Alumno".
  const nombre = conocido.split(/\s+/)[0] || 'Alumno';
  return (
    <Pantalla scroll={false}>
      {alumnoId === null ? (
        <Mensaje icon="alert-circle" title="Conversación no válida" />
      ) : (
        <>
          {completo ? (
            <Text strong accessibilityRole="header" numberOfLines={1} style={styles.nombre}>
              {completo}
            </Text>
          ) : null}
          <Hilo key={alumnoId} alumnoId={alumnoId} nombre={nombre} archivada={params.archivada === '1'} />
        </>
      )}
    </Pantalla>
  );
}

/**
 * Mounted with the student's id as its key: the draft and the unconfirmed reply that
 * `useRespuesta` holds belong to one thread, and must not pass to another student.
 */
function Hilo({ alumnoId, nombre, archivada }: { alumnoId: number; nombre: string; archivada: boolean }) {
  const irAPestana = useIrAPestana();
  const ir = useIr();
  const volver = useVolver('/(app)/(profesor)/mensajes');
  const consulta = useHilo(alumnoId);
  const lista = useRef<ListaMensajesRef>(null);
  // Until the thread has loaded there are no messages, so a send finds no class and only warns.
  // The scroll here comes as soon as the reply is taken; the list scrolls again when the refetched
  // thread brings a new last message.
  const respuesta = useRespuesta(alumnoId, consulta.data?.mensajes ?? [], () => irAlFinal(lista, true));

  // The type allows a null `claseId`, but `ListaMensajes` gives a bubble its class only when the
  // message has a `clase_id`, so the route below gets a real id.
  function abrirClase(claseId: number | null, clase: ClaseHilo) {
    const inicio = parsePgTimestamp(clase.fecha_hora_inicio);
    if (!inicio) return ir({ pathname: '/(app)/(profesor)/clase/[id]', params: { id: String(claseId) } });
    // Back to the tabs that lie below; `t` makes the agenda move even to a day that it was asked for before.
    irAPestana({
      pathname: '/(app)/(profesor)/(tabs)/agenda',
      params: { dia: madridParts(inicio).fecha, t: String(Date.now()) },
    });
  }

  return (
    <>
      <BotonArchivar alumnoId={alumnoId} archivada={archivada} onHecho={volver} />
      <Carga query={consulta} error={{ title: 'No se pudo cargar la conversación' }}>
        {(hilo) => <ListaMensajes hilo={hilo} listaRef={lista} onAbrirClase={abrirClase} />}
      </Carga>
      <BarraRespuesta nombre={nombre} {...respuesta} />
    </>
  );
}

const styles = StyleSheet.create({
  nombre: { ...columna, paddingHorizontal: gutter, paddingVertical: space.s },
});

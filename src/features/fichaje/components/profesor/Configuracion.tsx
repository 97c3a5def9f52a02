/*
 * Lets the instructor pick one of today's courses and a modality before clocking can start. The
 * choices live with the caller: each tap goes out through a callback and comes back as `curso` or
 * `modalidad`, which marks the chosen option and, once both are set, enables the start button.
 * Below the options stand notices that depend on the day's mode and on what still waits to be
 * sent.
 */
import { StyleSheet, View } from 'react-native';

import { contar } from '@/shared/format/texto';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import type { DiaProfesor } from '../../hooks/useDiaProfesor';
import type { useCursosDeHoy } from '../../queries';
import { textoFichajesPendientes, textoPreparacion } from '../../rules/recuento';
import { type CursoDelDia, textoTurnos } from '../../rules/turnos';
import type { Modalidad } from '../../types';
import { MODALIDADES } from './modalidades';

interface ConfiguracionProps {
  /**
   * The whole query and not just its data, because `Carga` takes it to show loading and failure,
   * while the footer looks at the data directly.
   */
  cursos: ReturnType<typeof useCursosDeHoy>;
  /**
   * Compared with the list by `cursoId`, not by identity, so the mark stays on the right option
   * when a reload brings new objects.
   */
  curso: CursoDelDia | null;
  modalidad: Modalidad | null;
  dia: DiaProfesor;
  pendientes: number;
  onCurso: (curso: CursoDelDia) => void;
  onModalidad: (modalidad: Modalidad) => void;
  onEmpezar: () => void;
  onCerrar: () => void;
}

/**
 * `||` and not `??`: an empty text from `textoTurnos` must also give way to the count of sessions.
 * A course with shifts shows those, and one without them but with 2 sessions shows that count
 * followed by "hoy".
 */
const detalleDe = ({ turnos, sesiones }: CursoDelDia) =>
  textoTurnos(turnos) || `${contar(sesiones, 'sesión', 'sesiones')} hoy`;

/** Before clocking starts: which of today's courses, and where it is given. */
export function Configuracion({
  cursos,
  curso,
  modalidad,
  dia,
  pendientes,
  ...acciones
}: ConfiguracionProps) {
  // Null without face recognition, as there are then no faces to prepare. The notice below is also
  // left out when the text itself is empty.
  const preparacion = dia.facial ? textoPreparacion(dia.prep) : null;
  // Both choices start as null and both are needed, so a course without a modality, or the
  // reverse, keeps the button disabled. `onEmpezar` can therefore count on having the two.
  const empezar = (
    <Button size="lg" disabled={!curso || !modalidad} onPress={acciones.onEmpezar}>
      Empezar a fichar
    </Button>
  );
  // The button stands in the footer only when at least one course is loaded. While the first load
  // runs, after it fails or on a day without courses, there is nothing to start and the footer
  // stays empty. The close button is outside `Carga`, so the way out is there in each of those
  // cases.
  return (
    <Pantalla headerless contentStyle={styles.contenido} footer={cursos.data?.length ? empezar : null}>
      <View style={styles.cabecera}>
        <BotonIcono
          icon="x"
          label="Cerrar"
          accessibilityHint="Vuelve a la pantalla anterior"
          onPress={acciones.onCerrar}
        />
        <Text variant="title" accessibilityRole="header" style={styles.ancho}>
          Fichaje de jornada
        </Text>
      </View>
      <Carga
        query={cursos}
        loadingText="Cargando tus cursos de hoy…"
        error={{ title: 'No se pudieron cargar tus cursos de hoy.' }}
      >
        {(lista) =>
          lista.length === 0 ? (
            <Vacio icon="calendar" title="No tienes cursos con sesiones hoy." />
          ) : (
            <>
              <View accessibilityRole="radiogroup" aria-label="Curso del día" style={styles.seccion}>
                <TituloSeccion capitals>Curso del día</TituloSeccion>
                {lista.map((uno) => (
                  <FilaRadio
                    key={uno.cursoId}
                    titulo={uno.nombre}
                    detalle={detalleDe(uno)}
                    elegida={uno.cursoId === curso?.cursoId}
                    onPress={() => acciones.onCurso(uno)}
                  />
                ))}
              </View>
              <View accessibilityRole="radiogroup" aria-label="Modalidad" style={styles.seccion}>
                <TituloSeccion capitals>Modalidad</TituloSeccion>
                <View style={styles.modalidades}>
                  {(['aula', 'vehiculo'] as const).map((valor) => (
                    <FilaRadio
                      key={valor}
                      icon={MODALIDADES[valor].icon}
                      titulo={MODALIDADES[valor].label}
                      detalle={MODALIDADES[valor].ayuda}
                      elegida={valor === modalidad}
                      onPress={() => acciones.onModalidad(valor)}
                      style={styles.ancho}
                    />
                  ))}
                </View>
              </View>
              {preparacion ? <LineaAviso icon="camera">{preparacion}</LineaAviso> : null}
              {curso && !dia.facial ? (
                <LineaAviso icon="edit-3">
                  Los alumnos fichan firmando en tu móvil (sin reconocimiento facial).
                </LineaAviso>
              ) : null}
              {pendientes > 0 ? (
                <LineaAviso tone="warning" icon="upload-cloud">
                  {textoFichajesPendientes(pendientes)}
                </LineaAviso>
              ) : null}
            </>
          )
        }
      </Carga>
    </Pantalla>
  );
}

/**
 * The negative margin moves the header left by `space.m`, so that the icon rather than its touch
 * target lines up with the content below. `ancho` gives the title the remaining width and the two
 * modalities equal halves.
 */
const styles = StyleSheet.create({
  contenido: { paddingTop: space.s },
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: -space.m },
  seccion: { gap: space.s },
  modalidades: { flexDirection: 'row', gap: space.s },
  ancho: { flex: 1 },
});

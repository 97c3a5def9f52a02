/*
 * Shows one student, looked up by the route's id in the list of assigned students instead of being
 * requested alone. The outer component settles loading, errors and unknown ids, so `Detalle` can
 * count on a valid id and a student. From there the instructor reaches messages, the class history
 * and the record card, whose anchor `anclaDe` picks.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';

import { type AlumnoAsignado, useAlumnosAsignados } from '@/features/agenda';
import { gutter, maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { useIr } from '@/shared/navigation/useIr';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { Button } from '@/shared/ui/basics/Button';
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space } from '@/shared/ui/theme/tokens';

import { AlumnoNoEncontrado } from '../components/AlumnoNoEncontrado';
import { FichaResumenCompacto } from '../components/ficha/FichaResumenCompacto';
import { TarjetaAlumno } from '../components/TarjetaAlumno';
import { escanerFichaActivado } from '../escanerFicha';
import { anclaDe } from '../rules/ancla';

// Few instructors turn scanning on, and it brings the readers of documents with it.
const EscanerDocumento = lazyComponent(() => import('../components/EscanerDocumento'), 'EscanerDocumento');

/** One student that is assigned to the instructor. */
export function AlumnoDetalleScreen() {
  const id = idDeEnlace(useLocalSearchParams().id);
  const consulta = useAlumnosAsignados();
  return (
    <Pantalla background={slate[100]} contentStyle={styles.pagina}>
      <Carga query={consulta} error={{ title: 'No se pudo cargar el alumno' }}>
        {({ alumnos }) => {
          // A valid id is not enough: a student who is no longer in the list is reported as not
          // found too.
          const alumno = alumnos.find(({ alumno_persona_id }) => alumno_persona_id === id);
          // The key remounts `Detalle` when the id changes, so state held by one student's cards
          // is not carried over to the next.
          return id && alumno ? <Detalle key={id} id={id} alumno={alumno} /> : <AlumnoNoEncontrado />;
        }}
      </Carga>
    </Pantalla>
  );
}

/**
 * With neither kind of anchor, a warning takes the place of the summary, and the rest of the page
 * stays usable. Without a `ficha_anchor` but with `inscripcion_id` 7, tapping block 3 opens the
 * card with id 7, `tipo` "inscripcion" and `bloque` 3.
 */
function Detalle({ id, alumno }: { id: number; alumno: AlumnoAsignado }) {
  const ir = useIr();
  // The id alone does not identify a card, as it may belong to a licence or a course. That is why
  // `tipo` travels with it in the route, and why the scanner gets it as `matriculaId` only after
  // the type was checked.
  const ancla = anclaDe(alumno);
  return (
    <>
      <TarjetaAlumno
        personaId={id}
        alumno={alumno}
        onMensaje={() => ir({ pathname: '/(app)/(profesor)/mensajes/[alumnoId]', params: { alumnoId: id } })}
      />
      <Button
        size="lg"
        fullWidth
        icon="list"
        onPress={() => ir({ pathname: '/(app)/(profesor)/alumno/[id]/clases', params: { id } })}
      >
        Ver clases
      </Button>
      {escanerFichaActivado() ? (
        <EscanerDocumento personaId={id} matriculaId={ancla?.tipo === 'matricula' ? ancla.id : undefined} />
      ) : null}
      {ancla ? (
        <FichaResumenCompacto
          anchor={ancla}
          onBloque={(bloque) =>
            ir({
              pathname: '/(app)/(profesor)/ficha/[inscripcionId]',
              params: { inscripcionId: ancla.id, tipo: ancla.tipo, bloque },
            })
          }
        />
      ) : (
        <LineaAviso tone="warning">
          Este alumno no tiene permiso ni curso al que anclar la ficha DGT.
        </LineaAviso>
      )}
    </>
  );
}

// On a tablet the cards are as wide as the buttons between them.
const styles = StyleSheet.create({ pagina: { gap: space.m, maxWidth: maxActionWidth + 2 * gutter } });

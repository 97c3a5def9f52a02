/*
 * Turns the two route parameters into numeric ids and, when both are positive, shows the roll of
 * that session; otherwise a message takes its place. The roll's students, marks and saving come
 * from useLista, while signature, DNI photo and face check each have a layer that a row opens for
 * its own student. A mark from a row and a passed verification both end in updateStudentEstado, so
 * they share one path to the unsaved state. The save button appears only while that state is
 * dirty.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { enteroDe } from '@/shared/navigation/enteroDe';
import { Button } from '@/shared/ui/basics/Button';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { Vacio } from '@/shared/ui/states/Vacio';
import { Accent } from '@/shared/ui/theme/Accent';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space, tone } from '@/shared/ui/theme/tokens';

import { CabeceraLista } from '../components/lista/CabeceraLista';
import { CapaDni } from '../components/lista/CapaDni';
import { CapaVerificacion } from '../components/lista/CapaVerificacion';
import { DescargaFotos } from '../components/lista/DescargaFotos';
import { HojaFirmaAlumno } from '../components/lista/HojaFirmaAlumno';
import { StudentRow } from '../components/lista/StudentRow';
import { OfflineBanner } from '../components/OfflineBanner';
import { useFirmaAlumno } from '../hooks/useFirmaAlumno';
import { useFotoDni } from '../hooks/useFotoDni';
import { useLista } from '../hooks/useLista';
import { usePhotoCache } from '../hooks/usePhotoCache';
import type { AlumnoSesion, IdsSesion } from '../types';

/** The roll call of one session of a course. */
export function SesionAsistencia(params: { cursoId?: string; sesionId?: string }) {
  // A parameter that gives no integer becomes 0, which fails the test for positive ids below, as a
  // negative number does. So PasarLista and its hooks can count on two ids above zero.
  const cursoId = enteroDe(params.cursoId) ?? 0;
  const sesionId = enteroDe(params.sesionId) ?? 0;
  // The key remounts PasarLista when either id changes, so its local state starts afresh with the
  // new session. The space keeps pairs apart: course 1 with session 23 gives "1 23", course 12
  // with session 3 gives "12 3".
  return (
    <Accent value={tone.navy}>
      {cursoId > 0 && sesionId > 0 ? (
        <PasarLista key={`${cursoId} ${sesionId}`} cursoId={cursoId} sesionId={sesionId} />
      ) : (
        <Pantalla>
          <Mensaje icon="alert-circle" title="Sesión no válida" />
        </Pantalla>
      )}
    </Accent>
  );
}

function PasarLista(ids: IdsSesion) {
  const { query, students, isDirty, updateStudentEstado, guardando, guardar } = useLista(ids);
  const firma = useFirmaAlumno(ids);
  const dni = useFotoDni(ids);
  const { isDownloading } = usePhotoCache(ids.cursoId);
  // The student whose face is being checked, or null while that layer is closed. The DNI and
  // signature layers keep their own student inside their hooks, as `dni.alumno` and
  // `firma.alumno`.
  const [verificando, setVerificando] = useState<AlumnoSesion | null>(null);

  const barra = (
    <View>
      <Button size="lg" icon="save" loading={guardando} onPress={guardar}>
        Guardar asistencia
      </Button>
      {/* It comes up under the finger that marked the lowest row. */}
      <SegundoToque />
    </View>
  );

  // The key of the last SegundoToque is "true" while no layer has a student and "false" while one
  // has. Opening or closing a layer flips it, and React then mounts a new one instead of keeping
  // the old. When `sesion` is null the header is left out, but the list of students is still
  // drawn.
  return (
    <>
      <Pantalla scroll={false} footer={isDirty ? barra : null}>
        <Carga query={query} error={{ icon: 'alert-circle', title: 'Error al cargar la sesion' }}>
          {({ sesion }) => (
            <>
              <View style={styles.cabecera}>
                {sesion ? <CabeceraLista sesion={sesion} students={students} /> : null}
                <OfflineBanner />
                {isDownloading ? <DescargaFotos /> : null}
              </View>
              <Lista
                data={students}
                keyExtractor={({ id_inscripcion }) => String(id_inscripcion)}
                // Saved rows move to the top; the list must not follow the one that stood first.
                maintainVisibleContentPosition={{ disabled: true }}
                empty={<Vacio icon="users" title="No hay alumnos inscritos" />}
                renderItem={({ item }) => (
                  <StudentRow
                    student={item}
                    onVerify={() => setVerificando(item)}
                    onMark={(estado) => updateStudentEstado(item.id_inscripcion, estado)}
                    onScanDni={() => dni.abrir(item)}
                    onSign={() => firma.abrir(item)}
                  />
                )}
              />
            </>
          )}
        </Carga>
        <CapaVerificacion
          alumno={verificando}
          onVerificado={(id, marca) => updateStudentEstado(id, 'presente', marca)}
          onClose={() => setVerificando(null)}
        />
        <CapaDni {...dni} />
        <HojaFirmaAlumno {...firma} />
      </Pantalla>
      {/* The second tap on a button that closes a layer would mark a student, or save the roll. */}
      <SegundoToque key={String(!verificando && !dni.alumno && !firma.alumno)} />
    </>
  );
}

const styles = StyleSheet.create({
  cabecera: { ...columna, gap: space.s, paddingHorizontal: gutter, paddingVertical: space.s },
});

/*
 * Runs the clocking screen for one course, choosing between loading, a message, the signature list
 * and the camera from what the day's data allows. A recognised face goes straight to
 * `fichar.porCara`, while a signature takes two steps: a student is picked, then signs, and only
 * then is `fichar.porFirma` called. The sheet state is shared by both ways and also holds the
 * camera back.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { horaLocal } from '@/shared/format/horas';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';

import type { DiaProfesor } from '../../hooks/useDiaProfesor';
import type { useFicharProfesor } from '../../hooks/useFicharProfesor';
import { textoHanFichado } from '../../rules/recuento';
import type { CursoDelDia } from '../../rules/turnos';
import type { AlumnoDelDia, Modalidad } from '../../types';
import { CamaraDelDia } from '../camara/CamaraDelDia';
import { FirmaModal } from '../FirmaModal';
import { AlumnosListaModal } from '../lista/AlumnosListaModal';
import { CabeceraCurso } from './CabeceraCurso';
import { SinReloj } from './SinReloj';
import { VistaFirma } from './VistaFirma';

const FIRMAR = 'Fichar con firma';

/**
 * One value for both sheets, so the list and the signature can never be open together, and a
 * signature cannot be open without its student.
 */
type HojaAbierta = { kind: 'lista' } | { kind: 'firma'; alumno: AlumnoDelDia } | null;

interface FichandoProps {
  curso: CursoDelDia;
  modalidad: Modalidad;
  dia: DiaProfesor;
  fichar: ReturnType<typeof useFicharProfesor>;
  pendientes: number;
  onVolver: () => void;
}

/** The running clock. Its sheets outlast a change of view: the day's mode may arrive while somebody signs. */
export function Fichando({ curso, modalidad, dia, fichar, pendientes, onVolver }: FichandoProps) {
  // Read once, when the screen mounts, and kept through later renders. Somebody who starts at
  // 09:30 keeps that time for the choice of shift, however late the last student signs.
  const [desde] = useState(() => horaLocal(new Date()));
  const [hoja, setHoja] = useState<HojaAbierta>(null);
  const firmante = hoja?.kind === 'firma' ? hoja.alumno : null;
  const abrirLista = () => setHoja({ kind: 'lista' });
  const abrirFirma = (alumno: AlumnoDelDia) => setHoja({ kind: 'firma', alumno });
  const cerrar = () => setHoja(null);

  // Called as a plain function and not rendered as a component: a component defined in here would
  // be a new type at each render, which would remount the camera every time.
  function vista() {
    if (dia.cargando)
      return (
        <Pantalla
          headerless
          footer={
            <Button size="lg" variant="outline" onPress={onVolver}>
              Volver
            </Button>
          }
        >
          <Cargando text="Cargando alumnos del curso…" />
        </Pantalla>
      );
    // Students already at hand outrank a failed reload: the failure takes over the screen only
    // when there is nobody to list.
    if (dia.alumnos.length === 0)
      return dia.falloAlumnos ? (
        <SinReloj
          icon="cloud-off"
          title="No se pudieron cargar los alumnos."
          accion={{ texto: 'Reintentar', onPress: dia.reintentar }}
          onVolver={onVolver}
        />
      ) : (
        <SinReloj icon="users" title="Este curso no tiene alumnos hoy." onVolver={onVolver} />
      );
    const cabecera = (
      <CabeceraCurso nombre={curso.nombre} modalidad={modalidad} enCamara={dia.facial} onVolver={onVolver} />
    );
    // `facial` is also false until the day's mode has been read, so this view can come first and
    // give way to the camera later.
    if (!dia.facial)
      return <VistaFirma {...{ cabecera, curso, desde, dia, pendientes }} onSelect={abrirFirma} />;
    // Can also become true halfway, as each student refused for lack of consent leaves
    // `reconocibles`. They are still in `dia.alumnos`, so the list opened here offers them.
    if (fichar.reconocibles.length === 0)
      return (
        <SinReloj
          icon="camera-off"
          title={`Ningún alumno con reconocimiento facial disponible — usa «${FIRMAR}».`}
          accion={{ texto: FIRMAR, onPress: abrirLista }}
          onVolver={onVolver}
        />
      );
    // `activo` goes false while a sheet is open or a result is showing, so that nobody is clocked
    // by face behind somebody else's signature.
    return (
      <CamaraDelDia
        alumnos={fichar.reconocibles}
        getEmbedding={dia.getEmbedding}
        activo={!hoja && !fichar.resultado}
        onReconocido={fichar.porCara}
        prep={dia.prep}
        pendientes={pendientes}
        textoBoton={FIRMAR}
        onFirmar={abrirLista}
        cabecera={
          <>
            {cabecera}
            <Text variant="title" tone="white" figures style={styles.recuento}>
              {textoHanFichado(dia.alumnos)}
            </Text>
          </>
        }
      />
    );
  }

  return (
    <>
      {vista()}
      <AlumnosListaModal
        visible={hoja?.kind === 'lista'}
        jornadas={[{ ...curso, alumnos: dia.alumnos }]}
        mostrarConsentimiento={false}
        onSelect={abrirFirma}
        onClose={cerrar}
      />
      <FirmaModal
        visible={firmante !== null}
        nombreAlumno={firmante?.nombre}
        onFirma={(firma) => {
          // Closing first takes the sheet away before `porFirma` may ask about an early exit.
          // `firmante` belongs to this render, so it still holds the student after the state is
          // cleared.
          cerrar();
          if (firmante) fichar.porFirma(firmante, firma);
        }}
        onCancel={cerrar}
      />
    </>
  );
}

const styles = StyleSheet.create({ recuento: { textAlign: 'center' } });

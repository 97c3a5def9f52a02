/*
 * Puts together the whole page of one class: its cards, the bar of actions and the sheets that
 * change it. The class and the current time go through `controlesDe`, and the result decides which
 * handlers the children get, so an action that is not allowed has nothing to call. The sheets
 * share the single state `abierta`, which the bar, the header and the rows set. What leads away
 * from the page goes up through the `on…` props.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { type Clase, hasFirma, parseAsistencia, type PasoCierre } from '@/features/agenda';
import { recorridoEnElTelefono, useRecorridoStore } from '@/features/recorrido';
import { msDeFecha } from '@/shared/format/timestamp';
import { useAhora } from '@/shared/hooks/useAhora';
import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { showToast } from '@/shared/ui/feedback/showToast';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { useClase } from '../../hooks/useClase';
import { controlesDe } from '../../rules/controles';
import { EditarClaseFechaModal } from '../fecha/EditarClaseFechaModal';
import { CierreIncompleto } from '../firma/CierreIncompleto';
import { EmpezarClaseCard } from '../inicio/EmpezarClaseCard';
import { KmClaseCard } from '../cierre/KmClaseCard';
import { RecorridoClaseCard } from '../recorrido/RecorridoClaseCard';
import { AsistenciaFirmadaCard } from './AsistenciaFirmadaCard';
import { BarraAcciones } from './BarraAcciones';
import { BotonesEstado } from './BotonesEstado';
import { CabeceraClase } from './CabeceraClase';
import { CopiaDeClase } from './CopiaDeClase';
import { DatosClase } from './DatosClase';
import { HojaAnular } from './HojaAnular';
import { HojaNoPresentado } from './HojaNoPresentado';
import { HojaRecogida } from './HojaRecogida';
import { HojaVehiculo } from './HojaVehiculo';

/**
 * One name for each sheet or dialog. As `abierta` holds one name or null, two of them can never be
 * open together.
 */
type Hoja = 'fecha' | 'vehiculo' | 'recogida' | 'copiar' | 'anular' | 'noPresentado';

/** By then the started class has been laid out. */
const TRAS_EMPEZAR_MS = 250;

interface FichaClaseProps {
  clase: Clase;
  /** How it was found. */
  busqueda: ReturnType<typeof useClase>;
  onAlumno: (personaId: number) => void;
  onAsistencia: () => void;
  /**
   * Gets the step that is still missing, so that the parent can resume the closing there.
   */
  onContinuar: (paso: PasoCierre) => void;
  onFicha: () => void;
  /**
   * Runs after the sheet has closed itself, as does `onNoPresentado`.
   */
  onAnulada: () => void;
  onNoPresentado: () => void;
}

/** A class with all that can be done to it. */
export function FichaClase({ clase, busqueda, onAsistencia, ...props }: FichaClaseProps) {
  // `anticuada` marks the class at hand as out of date. It blocks the state buttons during a
  // fetch, goes to the vehicle sheet, and there also brings up the offer to read again.
  const { agenda, anticuada, hoy } = busqueda;
  const claseId = clase.id;
  const ahora = useAhora(15_000, agenda.dataUpdatedAt);
  // Worked out anew at each render from the class and `ahora`, so an action can come or go as time
  // passes, even if the class itself has not changed.
  const controles = controlesDe(clase, ahora);
  const falta = controles.continuarCierre;
  const tecladoAbierto = useTecladoAbierto();
  // Used as the key of the route card: when its value changes, React drops the old card with its
  // state and mounts a new one.
  const enElTelefono = useRecorridoStore((state) => recorridoEnElTelefono(claseId, state));

  const [abierta, setAbierta] = useState<Hoja | null>(null);
  // Gives undefined instead of a handler when the action is not offered, and the children rely on
  // that. With `controles.anular` false the bar gets no `onAnular` and leaves the button out; with
  // `controles.cambiarVehiculo` false the vehicle row turns into plain text.
  const abrir = (hoja: Hoja, ofrecida: boolean) => (ofrecida ? () => setAbierta(hoja) : undefined);
  // The late answer of one sheet closes no other.
  const cerrar = (hoja: Hoja) => () => setAbierta((una) => (una === hoja ? null : una));
  // Binds a sheet to its own name. Its `onClose` compares with the state at the moment of the
  // call, not with that of the render: if 'vehiculo' answers while 'anular' is open, the names
  // differ and 'anular' stays.
  const hoja = (cual: Hoja) => ({ visible: abierta === cual, onClose: cerrar(cual) });

  // On a small phone the started class, and its offer to sign, come up below the fold.
  const columna = useRef<ScrollView>(null);
  // The ref is empty again if the page is left within the delay, hence the optional call.
  const verElFinal = () => setTimeout(() => columna.current?.scrollToEnd(), TRAS_EMPEZAR_MS);

  // Stands only behind the button of the bar. The signed card and the start card call
  // `onAsistencia` directly, without this check for a student.
  function firmar() {
    if (clase.alumnos.length > 0) onAsistencia();
    else showToast('Esta clase no tiene alumno asignado', 'warning', 'Sin alumno');
  }

  // A failed reading does not take the page away: the class already at hand stays visible with
  // this notice above it. The vehicle sheet repeats the notice, since it covers the page.
  const sinActualizar = agenda.isError && (
    <SinActualizar onRetry={agenda.refetch} loading={agenda.isFetching} />
  );

  // The bar gives way while the keyboard is open. `releyendo` needs both of its conditions: a
  // routine fetch of a class that is up to date leaves the state buttons enabled, and so does an
  // outdated class when no fetch is running. The date and copy dialogs are closed by a null class
  // or a flag like the sheets, but all of them stay in the tree below the page.
  return (
    <>
      <Pantalla
        scrollRef={columna}
        background={slate[100]}
        contentStyle={styles.columna}
        footer={
          !tecladoAbierto && (
            <BarraAcciones
              onFirmar={controles.pasarLista ? firmar : undefined}
              onCopiar={() => setAbierta('copiar')}
              onAnular={abrir('anular', controles.anular)}
              onNoPresentado={abrir('noPresentado', controles.pasarLista)}
            />
          )
        }
      >
        {sinActualizar}
        <CabeceraClase clase={clase} ahora={ahora} onEditar={abrir('fecha', controles.editarFecha)} />
        {falta !== null && <CierreIncompleto falta={falta} onContinuar={() => props.onContinuar(falta)} />}
        <DatosClase
          clase={clase}
          onAlumno={props.onAlumno}
          onVehiculo={abrir('vehiculo', controles.cambiarVehiculo)}
          onRecogida={abrir('recogida', controles.editarRecogida)}
        />
        <AsistenciaFirmadaCard clase={clase} onPress={onAsistencia} />
        {controles.km && <KmClaseCard claseId={claseId} />}
        {/* A card that found no route stops asking: it starts afresh when this phone has handed one over. */}
        {clase.vehiculo_id !== null && <RecorridoClaseCard key={String(enElTelefono)} claseId={claseId} />}
        <EmpezarClaseCard
          claseId={claseId}
          vehiculoId={clase.vehiculo_id}
          estado={clase.estado}
          asistenciaRegistrada={hasFirma(parseAsistencia(clase.notas))}
          inicioMs={msDeFecha(clase.fecha_hora_inicio)}
          finMs={msDeFecha(clase.fecha_hora_fin)}
          ahora={ahora}
          onEmpezada={verElFinal}
          onFirmar={onAsistencia}
        />
        <BotonesEstado
          claseId={claseId}
          controles={controles}
          releyendo={anticuada && agenda.isFetching}
          onFicha={props.onFicha}
        />
      </Pantalla>

      <EditarClaseFechaModal
        clase={abierta === 'fecha' ? clase : null}
        hoy={hoy}
        onClose={cerrar('fecha')}
        onCambiada={busqueda.seguir}
      />
      <HojaVehiculo clase={clase} anticuada={anticuada} {...hoja('vehiculo')}>
        {anticuada && sinActualizar}
      </HojaVehiculo>
      <CadaApertura visible={abierta === 'recogida'}>
        <HojaRecogida clase={clase} {...hoja('recogida')} />
      </CadaApertura>
      <CopiaDeClase clase={clase} busqueda={busqueda} {...hoja('copiar')} />
      <HojaAnular clase={clase} {...hoja('anular')} onAnulada={props.onAnulada} />
      <HojaNoPresentado claseId={claseId} {...hoja('noPresentado')} onMarcado={props.onNoPresentado} />
    </>
  );
}

const styles = StyleSheet.create({
  columna: { gap: space.m },
});

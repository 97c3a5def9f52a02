/*
 * Lets the user choose a day and an hour for a copy, shows what is already taken, and saves
 * through `useGuardarCopia`. The choice is just `dia` and `hora`: the strip sets the day, the
 * timeline and `HoraDestino` set the hour, and the taken ranges and any clash are worked out from
 * them on each render. When the same choice may already have been copied, the loaded classes are
 * searched for it, and the footer then offers to accept that copy and not to make another.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fechaAbreviada, isoDe } from '@/shared/format/calendario';
import { formatPgHora } from '@/shared/format/timestamp';
import { MADRID } from '@/shared/format/zonas';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space } from '@/shared/ui/theme/tokens';

import { useGuardarCopia } from '../../hooks/acciones/useGuardarCopia';
import { nombreAlumno } from '../../rules/clase';
import { horaVisible, origenDe } from '../../rules/copia';
import { hhmm } from '../../rules/minutos';
import { choca, type Ocupantes, ocupantesDelDia, rangosOcupadosDelDia } from '../../rules/ocupacion';
import { copiaEnAgenda } from '../../rules/yaEnAgenda';
import type { Clase } from '../../services/agenda';
import type { ClaseCopiada } from '../../services/clases';
import { AvisoOcupacion, type Consulta } from '../horario/AvisoFallo';
import { YaEnAgenda } from '../horario/YaEnAgenda';
import { DayStrip } from './DayStrip';
import { DayTimeline } from './DayTimeline';
import { type HoraCopia, HoraDestino } from './HoraDestino';

/** `clases`, `eventos` and `sesiones` are what the caller has loaded of its `dias`. */
interface CopiarClaseProps extends Partial<Ocupantes> {
  /** The modal is open while there is one. */
  clase: Clase | null;
  onClose: () => void;
  /**
   * Without these, or without `claseCountByDay`, a line of text takes the strip's place; no day
   * can then be picked and the button stays disabled.
   */
  dias?: Date[];
  claseCountByDay?: Map<string, number>;
  /** The query that they come from: until it has answered, the modal says that free hours may not be free. */
  consulta?: Consulta;
  hoy: Date;
  onCopySuccess?: (copia: ClaseCopiada) => void;
}

/** Copies a class, for the same student, to another day or hour. A fresh record of the same class keeps the choices. */
export function CopiarClaseModal(props: CopiarClaseProps) {
  // The content goes by the last class and `visible` by the current one, so the modal is not
  // emptied as it closes. A class with another id changes the `key`, which drops the day and hour
  // chosen before.
  const clase = useLastPresent(props.clase);
  const visible = props.clase !== null;
  return (
    <CadaApertura visible={visible}>
      {clase ? <Copia key={clase.id} {...props} clase={clase} visible={visible} /> : null}
    </CadaApertura>
  );
}

/**
 * `clases` defaults to an empty list because it is filtered here; `eventos` and `sesiones` are
 * handed on and may stay undefined.
 */
function Copia(props: CopiarClaseProps & { clase: Clase; visible: boolean }) {
  const {
    clase,
    visible,
    onClose,
    hoy,
    dias,
    clases = [],
    eventos,
    sesiones,
    claseCountByDay,
    consulta,
  } = props;
  // Start and length of the class in minutes: one at 08:30 starts at 510. The copy is checked with
  // the same length, which the user cannot change here.
  const origen = origenDe(clase);
  // Null until a day is picked, and nothing can be copied before that: the button is disabled and
  // its handler checks again.
  const [dia, setDia] = useState<Date | null>(null);
  const [hora, setHora] = useState<HoraCopia>({ inicio: origen.inicio });
  const guardado = useGuardarCopia(visible, onClose, props.onCopySuccess);
  const { copiar, copiando, quizaCopiada, sinRespuesta, terminar } = guardado;

  // Asked for the exact class, day and minute on screen, so the answer follows the choice. Without
  // a day it is false.
  const repetida = dia !== null && quizaCopiada(clase.id, dia, hora.inicio);
  // Looked for only once `copiando` is over, so the button is not swapped while a save is running.
  // If found, accepting it calls `terminar` with that record's id and start. If not, and
  // `sinRespuesta` holds, the button keeps loading, so the same copy is not sent twice.
  const copia = repetida && !copiando ? copiaEnAgenda(clase, dia, hora.inicio, clases) : undefined;
  // The copy does not stand in its own way.
  const otras = clases.filter((una) => una !== copia);
  // Built from `otras`, not `clases`: otherwise a copy just found would mark its own hour as
  // taken. It is empty while no day is chosen.
  const ocupados = dia
    ? rangosOcupadosDelDia(ocupantesDelDia({ clases: otras, eventos, sesiones }, dia), MADRID)
    : [];
  // `choca` gives null when nothing is in the way. A class of 45 minutes placed at 540 is checked
  // up to 585, not just at its first minute.
  const ocupado = choca(hora.inicio, origen.duracion, ocupados) !== null;
  const nombre = nombreAlumno(clase);

  // The warning about the original hour blocks nothing; only a missing day or a clash disables the
  // button. The missing day is named first, since no clash can be known without one.
  const pie = (
    <>
      {horaVisible(Math.floor(origen.inicio / 60)) ? null : (
        <Text variant="caption" tone="warning">
          Hora origen fuera del rango visible (06:00–22:00). Aún puedes copiar al mismo día/hora si está
          libre.
        </Text>
      )}
      <HoraDestino hora={hora} onChange={setHora} />
      {copia ? (
        <YaEnAgenda
          onAceptar={() => terminar({ clase_id: copia.id, fecha_hora_inicio: copia.fecha_hora_inicio })}
        >
          La copia ya está en tu agenda.
        </YaEnAgenda>
      ) : (
        <Button
          size={ocupado ? 'md' : 'lg'}
          loading={copiando || (repetida && sinRespuesta)}
          disabled={!dia || ocupado}
          onPress={() => dia && copiar(clase.id, dia, hora.inicio)}
          style={styles.boton}
        >
          {!dia
            ? 'Selecciona un día destino'
            : ocupado
              ? 'Hueco ocupado — elige otra hora u otro día'
              : `Copiar a ${fechaAbreviada(dia)} · ${hhmm(hora.inicio)}`}
        </Button>
      )}
    </>
  );

  return (
    <HojaCompleta
      visible={visible}
      onClose={onClose}
      title={nombre ? `Copiar clase de ${nombre}` : 'Copiar clase'}
      subtitle={`Origen: ${origen.dia ? fechaAbreviada(origen.dia) : '—'} · ${formatPgHora(clase.fecha_hora_inicio)}`}
      backArrow
      right={<BotonIcono icon="x" label="Cerrar" onPress={onClose} />}
      scroll={false}
      quieto={copiando}
      footer={pie}
    >
      <View style={styles.cuerpo}>
        <View style={styles.dias}>
          {dias && claseCountByDay ? (
            <DayStrip
              dias={dias}
              activeKey={dia ? isoDe(dia) : ''}
              hoy={hoy}
              diaOrigen={origen.dia}
              claseCountByDay={claseCountByDay}
              onSelectDay={(otro) => {
                // Another day also puts the hour back to the original one. With a class from 540,
                // choosing 600 on one day and then tapping the next gives 540 again, so an hour
                // picked among one day's gaps is not carried to another.
                setDia(otro);
                setHora({ inicio: origen.inicio });
              }}
            />
          ) : (
            <LineaAviso tone="muted">Sin datos para el strip.</LineaAviso>
          )}
          {consulta && consulta.data === undefined ? (
            <View style={styles.aviso}>
              <AvisoOcupacion consulta={consulta} />
            </View>
          ) : null}
        </View>
        {dia ? (
          <DayTimeline
            dia={dia}
            ocupados={ocupados}
            inicioMin={hora.inicio}
            duracionMin={origen.duracion}
            referenciaMin={origen.inicio}
            onSelectTramo={(inicio) => setHora({ inicio })}
          />
        ) : (
          <Mensaje icon="calendar" title="Selecciona un día para ver los huecos disponibles." />
        )}
      </View>
    </HojaCompleta>
  );
}

const styles = StyleSheet.create({
  // The keyboard may leave it less room than the strip needs.
  cuerpo: { flex: 1, overflow: 'hidden' },
  dias: {
    paddingBottom: space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
  },
  aviso: { ...columna, paddingHorizontal: space.l, paddingVertical: space.xs },
  boton: { minHeight: 48, paddingHorizontal: space.m },
});

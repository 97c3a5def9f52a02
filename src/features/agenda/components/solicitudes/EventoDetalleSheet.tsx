import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { franjaEscrita, horaEscrita } from '@/shared/format/horas';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { Text } from '@/shared/ui/basics/Text';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { space, tone } from '@/shared/ui/theme/tokens';

import { useCambiosDeEvento } from '../../hooks/solicitudes/useCambiosDeEvento';
import { horaTexto } from '../../rules/minutos';
import {
  duracionesDeEvento,
  duracionEvento,
  HORAS_DIA,
  MINUTOS_TRAMO,
  partirHora,
  redondearTramo,
} from '../../rules/tramos';
import type { EventoAgenda } from '../../services/agenda';
import { Chips } from '../horario/Chips';

/** Changes the start and the length of a work event, or deletes it. Open while it is given one. */
export function EventoDetalleSheet({
  evento,
  onClose,
}: {
  evento: EventoAgenda | null;
  onClose: () => void;
}) {
  const mostrado = useLastPresent(evento);
  return (
    <CadaApertura visible={evento !== null}>
      {mostrado ? (
        <Detalle key={mostrado.claseId} evento={mostrado} visible={evento !== null} onClose={onClose} />
      ) : null}
    </CadaApertura>
  );
}

function Detalle({
  evento,
  visible,
  onClose,
}: {
  evento: EventoAgenda;
  visible: boolean;
  onClose: () => void;
}) {
  const inicioAntes = redondearTramo(horaEscrita(evento.inicio)) ?? horaEscrita(evento.inicio);
  const duracionAntes = duracionEvento(evento);
  const [inicio, setInicio] = useState(inicioAntes);
  const [duracion, setDuracion] = useState(duracionAntes);
  const { guardar, borrar, ocupado } = useCambiosDeEvento(evento, visible, onClose);
  const { h, m } = partirHora(inicio);
  const cambio = {
    ...(inicio !== inicioAntes && { horaInicio: inicio }),
    ...(duracion !== duracionAntes && { duracionMin: duracion }),
  };

  const botones = (
    <FilaBotones>
      <Button
        variant="outline"
        size="lg"
        icon="trash-2"
        accent={tone.danger}
        accessibilityLabel="Borrar evento"
        accessibilityHint="Pide confirmación antes de borrar"
        disabled={ocupado}
        onPress={() => void borrar()}
        style={styles.boton}
      >
        Borrar
      </Button>
      <Button
        size="lg"
        icon="check"
        accessibilityLabel="Guardar cambios"
        accessibilityHint="Guarda la nueva hora o duración"
        loading={ocupado && 'icon'}
        disabled={Object.keys(cambio).length === 0}
        onPress={() => guardar(cambio)}
        style={styles.boton}
      >
        Guardar
      </Button>
    </FilaBotones>
  );

  return (
    <Hoja
      visible={visible}
      onClose={onClose}
      title={evento.etiqueta || 'Evento'}
      subtitle={`${franjaEscrita(evento)} · los cambios se avisan a la oficina`}
      closeButton
      closeHint="Cierra el detalle del evento"
      footer={botones}
    >
      <Quieto value={ocupado}>
        <Text strong figures>{`Hora de inicio · ${inicio}`}</Text>
        <Chips
          label="Hora"
          valores={HORAS_DIA}
          elegido={h}
          onSelect={(hora) => setInicio(`${hora}:${m || '00'}`)}
          columnas={6}
          texto={String}
        />
        <Chips
          label="Minutos"
          valores={MINUTOS_TRAMO}
          elegido={m}
          onSelect={(minutos) => setInicio(`${h || '09'}:${minutos}`)}
          columnas={4}
          texto={(minutos) => `:${minutos}`}
        />
        <Text strong>Duración</Text>
        <Chips
          label="Duración"
          valores={duracionesDeEvento(duracionAntes)}
          elegido={duracion}
          onSelect={setDuracion}
          columnas={4}
          texto={horaTexto}
        />
      </Quieto>
    </Hoja>
  );
}

const styles = StyleSheet.create({ boton: { paddingHorizontal: space.m } });

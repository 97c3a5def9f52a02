import { useState } from 'react';
import { View } from 'react-native';

import { isoDe, sameYMD } from '@/shared/format/calendario';
import { addDays, diasSeguidos, lunesDe, startOfDay } from '@/shared/format/dias';
import { BarraSemana } from '@/shared/ui/date/BarraSemana';

import type { Sentido } from '../../hooks/gestos/usePasarPagina';
import { diaAlCambiarSemana, tituloSemana } from '../../rules/semana';
import { BotonDia } from './BotonDia';
import { TiraDeslizable } from './TiraDeslizable';

interface SemanaDiasProps {
  diaSel: Date;
  hoy: Date;
  /** The first day that may be chosen; today when left out. */
  desde?: Date;
  /** The last day whose week may be shown. */
  hasta: Date;
  claseCountByDay: Map<string, number>;
  /** Any past day may be chosen, and changing the week also chooses a day of the new one. */
  pasadoSeleccionable?: boolean;
  onSelect: (dia: Date) => void;
  /** Told the new Monday after each step back. */
  onSemanaAnterior?: (lunes: Date) => void;
  /** Offers "Hoy" while another week is shown. */
  onHoy?: () => void;
}

/** One week of days to choose from. It follows the selected day, and can be paged away from it. */
export function SemanaDias(props: SemanaDiasProps) {
  const {
    diaSel,
    hoy,
    desde,
    hasta,
    claseCountByDay,
    pasadoSeleccionable,
    onSelect,
    onSemanaAnterior,
    onHoy,
  } = props;
  const clave = isoDe(diaSel);
  const [seguido, setSeguido] = useState(clave);
  const [lunes, setLunes] = useState(() => lunesDe(diaSel));
  if (seguido !== clave) {
    setSeguido(clave);
    setLunes(lunesDe(diaSel));
  }

  const primero = pasadoSeleccionable ? null : startOfDay(desde ?? hoy);
  const permite = (sentido: Sentido) =>
    sentido === 1 ? addDays(lunes, 7) <= hasta : !primero || lunes > lunesDe(primero);

  function cambiar(sentido: Sentido) {
    const nuevo = addDays(lunes, 7 * sentido);
    setLunes(nuevo);
    if (pasadoSeleccionable) onSelect(diaAlCambiarSemana(nuevo, claseCountByDay));
    if (sentido === -1) onSemanaAnterior?.(nuevo);
  }

  function irAHoy() {
    setLunes(lunesDe(hoy));
    onHoy?.();
  }

  return (
    <View>
      <BarraSemana
        titulo={tituloSemana(lunes, hoy)}
        onAnterior={permite(-1) ? () => cambiar(-1) : undefined}
        onSiguiente={permite(1) ? () => cambiar(1) : undefined}
        onHoy={onHoy && !sameYMD(lunes, lunesDe(hoy)) ? irAHoy : undefined}
      />
      <TiraDeslizable permite={permite} onCambiar={cambiar}>
        {diasSeguidos(lunes, 7).map((dia) => (
          <BotonDia
            key={dia.getDay()}
            dia={dia}
            clases={claseCountByDay.get(isoDe(dia)) ?? 0}
            esHoy={sameYMD(dia, hoy)}
            selected={isoDe(dia) === clave}
            disabled={primero !== null && dia < primero}
            onPress={() => onSelect(dia)}
          />
        ))}
      </TiraDeslizable>
    </View>
  );
}

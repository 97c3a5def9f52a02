import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone } from '@/shared/ui/theme/tokens';

import { huecosLibres } from '../../rules/huecos';
import { hhmm } from '../../rules/minutos';
import { choca, type RangoOcupado } from '../../rules/ocupacion';
import { Chips } from './Chips';

const TARDE = 14 * 60;

interface HuecosLibresProps {
  ocupados: RangoOcupado[];
  duracion: number;
  inicioMin: number;
  /** The present minute when the day is today. */
  ahoraMin: number | null;
  onSelect: (hora: number, minuto: number) => void;
}

/** The free starts of a day. The chosen one is always among them, free or not. */
export function HuecosLibres({ ocupados, duracion, inicioMin, ahoraMin, onSelect }: HuecosLibresProps) {
  const [todos, setTodos] = useState(false);
  const libres = huecosLibres({ ocupados, duracion, ahoraMin, todos });
  const inicios = [...new Set([...libres, inicioMin])].sort((a, b) => a - b);
  const pisa = choca(inicioMin, duracion, ocupados) !== null;
  const grupos = [
    { titulo: 'Mañana', valores: inicios.filter((inicio) => inicio < TARDE) },
    { titulo: 'Tarde', valores: inicios.filter((inicio) => inicio >= TARDE) },
  ].filter(({ valores }) => valores.length > 0);
  const mas = ahoraMin === null ? 'Ver más horas' : 'Ver más horas (también las ya pasadas)';

  return (
    <View style={styles.lista}>
      {pisa && inicios.length === 1 ? (
        <LineaAviso tone="warning">
          {`No cabe una clase de ${duracion} min este día. Prueba otro día o menos duración.`}
        </LineaAviso>
      ) : null}
      {grupos.map(({ titulo, valores }) => (
        <Etiqueta key={titulo} label={titulo} silent>
          <Chips
            label={titulo}
            valores={valores}
            elegido={inicioMin}
            onSelect={(inicio) => onSelect(Math.floor(inicio / 60), inicio % 60)}
            columnas={5}
            texto={hhmm}
            prefijo="Empezar a las "
            accent={pisa ? tone.danger : undefined}
          />
        </Etiqueta>
      ))}
      <Button variant="ghost" size="sm" onPress={() => setTodos(!todos)}>
        {todos ? 'Ver menos horas' : mas}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ lista: { gap: space.m } });

/*
 * Shows one group of samples at a time, below a row of buttons that switch between them. Which one
 * is shown is not kept here: a press hands the name to `onPieza`, and the screen changes once the
 * parent passes it back as `pieza`.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { Button } from '../Button';
import { Pantalla } from '../Pantalla';
import { Text } from '../Text';
import { ToastHost } from '../ToastHost';
import { space } from '../tokens';
import { Basicos } from './Basicos';
import { Estados } from './Estados';
import { Fechas } from './Fechas';
import { Firma } from './Firma';
import { Formulario } from './Formulario';
import { Hojas } from './Hojas';
import { Listas } from './Listas';
import { Tema } from './Tema';

/**
 * The keys serve as the words on the buttons, their order, and the names that `onPieza` gets; a
 * new entry needs nothing else.
 */
const PIEZAS: Record<string, ComponentType> = {
  basicos: Basicos,
  formulario: Formulario,
  fechas: Fechas,
  estados: Estados,
  listas: Listas,
  hojas: Hojas,
  firma: Firma,
  tema: Tema,
};

interface GaleriaProps {
  pieza?: string;
  onPieza: (pieza: string) => void;
}

export function Galeria({ pieza = 'basicos', onPieza }: GaleriaProps) {
  // A name that is not in the table, such as 'otra', shows `Basicos`, with no button marked.
  const Pieza = PIEZAS[pieza] ?? Basicos;
  return (
    <>
      <Pantalla sinCabecera>
        <View>
          <Text variant="display">Galería</Text>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, paddingTop: space.s }}>
            {Object.keys(PIEZAS).map((name) => (
              <Button
                key={name}
                size="sm"
                variant={name === pieza ? 'primary' : 'ghost'}
                onPress={() => onPieza(name)}
              >
                {name}
              </Button>
            ))}
          </View>
        </View>
        <Pieza />
      </Pantalla>
      <ToastHost />
    </>
  );
}

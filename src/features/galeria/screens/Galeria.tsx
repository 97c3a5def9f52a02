/*
 * Hosts the gallery: a wrapping row of buttons chooses a piece by name, and that piece is drawn
 * below. The choice is held by the caller, who gets the name through onPieza and must pass it back
 * as pieza for the screen to change. ToastHost stands beside Pantalla, so it remains mounted
 * whichever piece is shown.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { ToastHost } from '@/shared/ui/feedback/ToastHost';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import { Basicos } from '../components/Basicos';
import { Estados } from '../components/Estados';
import { Fechas } from '../components/Fechas';
import { Firma } from '../components/Firma';
import { Formulario } from '../components/Formulario';
import { Hojas } from '../components/Hojas';
import { Listas } from '../components/Listas';
import { Piezas } from '../components/Piezas';
import { Tema } from '../components/Tema';

/**
 * The order of the keys is the order of the buttons, and each key is also the button's text. A new
 * piece needs only an entry here.
 */
const PIEZAS: Record<string, ComponentType> = {
  basicos: Basicos,
  piezas: Piezas,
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
  // An unknown name such as 'otra' shows Basicos, but no button is highlighted, since that
  // compares the names with pieza itself.
  const Pieza = PIEZAS[pieza] ?? Basicos;
  return (
    <>
      <Pantalla headerless>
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

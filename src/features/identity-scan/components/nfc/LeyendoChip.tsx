import type { ReactNode } from 'react';

import { Button } from '@/shared/ui/basics/Button';

import { DibujoTelefono } from './DibujoTelefono';
import { Giro } from './Giro';
import { PanelNfc } from './PanelNfc';

interface LeyendoChipProps {
  titulo: string;
  texto: string;
  arriba?: boolean;
  /** Left out where the read cannot be given up. */
  onCancel?: () => void;
  children?: ReactNode;
}

/** The wait for a card, and its reading. */
export const LeyendoChip = ({ onCancel, ...panel }: LeyendoChipProps) => (
  <PanelNfc
    {...panel}
    dibujo={
      <Giro>
        <DibujoTelefono />
      </Giro>
    }
    botones={
      onCancel ? (
        <Button size="lg" variant="ghost" onPress={() => onCancel()}>
          Cancelar
        </Button>
      ) : null
    }
  />
);

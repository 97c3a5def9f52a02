/*
 * A form step that holds no state: the code belongs to the parent, edits go back through onChange,
 * and onIniciar asks for the read to start.
 */
import { Button } from '@/shared/ui/basics/Button';

import { canValido } from '../../rules/canValido';
import { CampoCan } from './CampoCan';
import { DibujoDni } from './DibujoDni';
import { PanelNfc } from './PanelNfc';

interface EntradaCanProps {
  can: string;
  onChange: (can: string) => void;
  onIniciar: () => void;
  onCancel: () => void;
}

/** Asks for the access number printed on the card, without which its chip says nothing. */
export function EntradaCan({ can, onChange, onIniciar, onCancel }: EntradaCanProps) {
  // Worked out again on each render, so the button follows the typing. The keyboard's submit key
  // needs the same test: it does not pass through the disabled button, and would otherwise start
  // with an unfinished code.
  const completo = canValido(can);
  return (
    <PanelNfc
      arriba
      dibujo={<DibujoDni />}
      titulo="Codigo CAN del DNI"
      texto="Introduce el codigo de 6 digitos de la parte inferior derecha del DNI"
      botones={
        <>
          <Button size="lg" fullWidth disabled={!completo} onPress={onIniciar}>
            Iniciar escaneo NFC
          </Button>
          <Button size="lg" fullWidth variant="ghost" onPress={onCancel}>
            Cancelar
          </Button>
        </>
      }
    >
      <CampoCan
        value={can}
        onChangeText={onChange}
        onSubmitEditing={() => completo && onIniciar()}
        accessibilityLabel="Codigo CAN"
        autoFocus
      />
    </PanelNfc>
  );
}

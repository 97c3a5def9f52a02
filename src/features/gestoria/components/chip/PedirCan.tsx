import { StyleSheet } from 'react-native';

import { CampoCan, canValido, DibujoDni, PanelNfc } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { slate, tone } from '@/shared/ui/theme/tokens';

import type { Rol } from '../../types';

const FALLOS_HASTA_LA_FOTO = 2;

interface PedirCanProps {
  rol: Rol;
  can: string;
  fallos: number;
  /** What the reader said of the last reading. */
  error: string | null;
  onChange: (can: string) => void;
  onLeer: () => void;
  onSaltar: (motivo: 'saltado' | 'fallido') => void;
}

export const ContinuarConFoto = ({ onPress }: { onPress: () => void }) => (
  <Button size="lg" icon="camera" accent={tone.success} onPress={onPress}>
    Continuar con foto
  </Button>
);

/** Asks for the card's access number. Once the chip has failed twice it offers the photo. */
export function PedirCan({ rol, can, fallos, error, onChange, onLeer, onSaltar }: PedirCanProps) {
  const valido = canValido(can);
  const agotado = fallos >= FALLOS_HASTA_LA_FOTO;
  return (
    <PanelNfc
      arriba
      // The drawing makes room for what went wrong.
      dibujo={fallos > 0 ? <Icono name="credit-card" size={28} color={tone.muted} /> : <DibujoDni />}
      titulo={`DNI del ${rol} (chip NFC)`}
      texto="Teclea el CAN: los 6 dígitos impresos abajo a la derecha del DNI"
      botones={
        <>
          <Button
            size="lg"
            icon="material:nfc"
            accent={valido ? undefined : slate[500]}
            disabled={!valido}
            onPress={onLeer}
          >
            {fallos > 0 ? 'Reintentar lectura' : 'Leer DNI por NFC'}
          </Button>
          {agotado ? (
            <ContinuarConFoto onPress={() => onSaltar('fallido')} />
          ) : (
            <Button variant="ghost" onPress={() => onSaltar('saltado')}>
              Saltar
            </Button>
          )}
        </>
      }
    >
      <CampoCan
        value={can}
        onChangeText={onChange}
        onSubmitEditing={() => valido && onLeer()}
        accessibilityLabel="Código CAN del DNI"
      />
      {error ? (
        <LineaAviso tone="danger" style={styles.aviso}>
          {error}
        </LineaAviso>
      ) : null}
      {agotado ? (
        <LineaAviso tone="warning" style={styles.aviso}>
          No se ha podido leer el chip. Continúa con la foto del DNI: la identidad se extraerá de la imagen.
        </LineaAviso>
      ) : null}
    </PanelNfc>
  );
}

const styles = StyleSheet.create({ aviso: { width: '100%', maxWidth: maxActionWidth } });

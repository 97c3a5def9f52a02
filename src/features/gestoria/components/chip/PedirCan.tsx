/*
 * Asks for the number printed on the card and starts the reading, changing what it offers as
 * failures add up. The component is controlled: number, failure count and error come from
 * NfcParteStep, and each action goes back through a callback. At fallos 0 it shows the card
 * drawing and a skip link; at 1 the drawing is gone and the button offers a retry; from 2 on the
 * skip link gives way to the photo button.
 */
import { StyleSheet, View } from 'react-native';

import { CampoCan, canValido, CONSEJO_CHIP, DibujoDni } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Paso } from '@/shared/ui/screen/Paso';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import type { Rol } from '../../types';

/**
 * Failures needed before the photo is offered. The comparison is "at least", so the offer stays if
 * the user retries and fails again.
 */
const FALLOS_HASTA_LA_FOTO = 2;

interface PedirCanProps {
  rol: Rol;
  can: string;
  /**
   * Drives the button's wording, the drawing and the photo offer, so a count that is reset brings
   * the first screen back.
   */
  fallos: number;
  /** What the reader said of the last reading. */
  error: string | null;
  /** Then the error itself says what to do. */
  nfcApagado: boolean;
  onChange: (can: string) => void;
  onLeer: () => void;
  /**
   * The reason depends on the control used: the skip link says "saltado", the photo button
   * "fallido". They never show together, since one needs agotado false and the other true.
   */
  onSaltar: (motivo: 'saltado' | 'fallido') => void;
}

/**
 * Shared with NfcParteStep, which shows the same button when the device has no NFC.
 */
export const ContinuarConFoto = ({ onPress }: { onPress: () => void }) => (
  <Button size="lg" icon="camera" accent={tone.success} onPress={onPress}>
    Continuar con foto
  </Button>
);

/** Asks for the card's access number. Once the chip has failed twice it offers the photo. */
export function PedirCan({ rol, can, fallos, error, nfcApagado, onChange, onLeer, onSaltar }: PedirCanProps) {
  // Guards both ways of starting a reading, the button and the keyboard's submit key, because
  // submitting the field does not pass through the disabled button.
  const valido = canValido(can);
  const agotado = fallos >= FALLOS_HASTA_LA_FOTO;
  // The general advice is added below the error only while neither agotado nor nfcApagado holds:
  // with the photo on offer, or NFC switched off, the error stands alone.
  return (
    <Paso
      icon="credit-card"
      title={`DNI del ${rol} (chip NFC)`}
      text="Teclea el CAN: los 6 dígitos impresos abajo a la derecha del DNI"
      exit={agotado ? undefined : { text: 'Saltar', onPress: () => onSaltar('saltado') }}
      action={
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
          {agotado ? <ContinuarConFoto onPress={() => onSaltar('fallido')} /> : null}
        </>
      }
    >
      {/* On a small phone the title gives way to what went wrong. */}
      <ALaVista atOnce={Boolean(error) || agotado}>
        <View style={styles.campo}>
          <View style={styles.centro}>
            <CampoCan
              value={can}
              onChangeText={onChange}
              onSubmitEditing={() => valido && onLeer()}
              accessibilityLabel="Código CAN del DNI"
            />
          </View>
          {error ? (
            <LineaAviso tone="danger">
              {agotado || nfcApagado ? error : `${error}\n${CONSEJO_CHIP}`}
            </LineaAviso>
          ) : null}
          {agotado ? (
            <LineaAviso tone="warning">
              No se ha podido leer el chip. Continúa con la foto del DNI: la identidad se extraerá de la
              imagen.
            </LineaAviso>
          ) : null}
        </View>
      </ALaVista>
      {fallos === 0 ? (
        <View style={styles.centro}>
          <DibujoDni />
        </View>
      ) : null}
    </Paso>
  );
}

const styles = StyleSheet.create({ campo: { gap: space.s }, centro: { alignItems: 'center' } });

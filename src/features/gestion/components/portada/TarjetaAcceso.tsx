/*
 * Builds two shortcut cards, each with fixed texts and a fixed route, on one shared layout. The
 * exported cards take only `onOpen` and call it with their own route, so the parent decides how to
 * navigate.
 */
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { tone } from '@/shared/ui/theme/tokens';

import { FilaConDisco } from '../listas/FilaConDisco';
import type { Abre } from './Abre';

interface TarjetaAccesoProps {
  icon: NombreIcono;
  background: string;
  title: string;
  text: string;
  label: string;
  hint: string;
  onPress: () => void;
}

/**
 * Icon, title and text are used up here; `background`, `label`, `hint` and `onPress` travel on to
 * `FilaConDisco`. A prop added to the interface goes there too unless it is taken out of the rest
 * first.
 */
const TarjetaAcceso = ({ icon, title, text, ...fila }: TarjetaAccesoProps) => (
  <FilaConDisco {...fila} sign={<Icono name={icon} size={22} color={tone.white} />}>
    <Text strong>{title}</Text>
    <Text variant="caption" tone="muted">
      {text}
    </Text>
  </FilaConDisco>
);

export const TarjetaJornada = ({ onOpen }: Abre) => (
  <TarjetaAcceso
    icon="clock"
    background={KovriColors.blue}
    title="Mi jornada"
    text="Ficha tu entrada y salida"
    label="Mi jornada, fichar entrada o salida"
    hint="Abre la pantalla de fichaje"
    onPress={() => onOpen('/(app)/mi-jornada')}
  />
);

export const TarjetaCaptura = ({ onOpen }: Abre) => (
  <TarjetaAcceso
    icon="maximize"
    background={KovriColors.bgBlue}
    title="Capturar datos"
    text="Escanea el QR y lee el DNI del cliente"
    label="Capturar datos de un cliente"
    hint="Abre la cámara para leer el código QR de la captura"
    onPress={() => onOpen('/(app)/escanear-captura')}
  />
);

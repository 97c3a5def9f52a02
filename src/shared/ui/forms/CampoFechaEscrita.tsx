import { conSeparadores, type OrdenFecha } from '@/shared/format/fechaEscrita';

import { Campo, type CampoProps } from './Campo';
import { TECLADO_FECHA } from './tecladoFecha';

interface CampoFechaEscritaProps extends CampoProps {
  orden?: OrdenFecha;
  onChangeText: (texto: string) => void;
}

/** A date that is typed, digit by digit: its separators come by themselves. */
export const CampoFechaEscrita = ({
  orden = 'DD/MM/AAAA',
  onChangeText,
  ...props
}: CampoFechaEscritaProps) => (
  <Campo
    placeholder={orden}
    keyboardType={TECLADO_FECHA}
    autoCapitalize="none"
    autoCorrect={false}
    {...props}
    onChangeText={(texto) => onChangeText(conSeparadores(texto, orden))}
  />
);

import { Hoja, type HojaProps } from '@/shared/ui/layers/Hoja';

type Renombradas = 'visible' | 'paddingBottom' | 'fade' | 'closeLabel' | 'closeHint';

interface HojaInferiorProps extends Omit<HojaProps, Renombradas> {
  /** A sheet that is mounted only while it is needed leaves it out. */
  visible?: boolean;
  paddingBase?: number;
  animacion?: 'slide' | 'fade';
  etiquetaCerrar?: string;
  pistaCerrar?: string;
}

/** The sheet of the finance screens. It scrolls and makes room for keyboard and system bar, as every `Hoja` does. */
export function HojaInferior({
  visible = true,
  paddingBase = 24,
  animacion = 'slide',
  etiquetaCerrar,
  pistaCerrar,
  ...hoja
}: HojaInferiorProps) {
  return (
    <Hoja
      {...hoja}
      visible={visible}
      paddingBottom={paddingBase}
      fade={animacion === 'fade'}
      closeLabel={etiquetaCerrar}
      closeHint={pistaCerrar}
    />
  );
}

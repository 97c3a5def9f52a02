import { AvisoBloqueo } from '@/features/finanzas/base';

import { PropuestasApuntes, type PropuestasApuntesProps } from './PropuestasApuntes';
import { PropuestasFacturas, type PropuestasFacturasProps } from './PropuestasFacturas';

interface PropuestasConciliarProps extends PropuestasFacturasProps, PropuestasApuntesProps {
  ofrecerApuntes: boolean;
  motivoSoloLectura: string | null;
}

/** What the platform would settle a movement with: invoices, or a free line of the journal. */
export const PropuestasConciliar = ({
  ofrecerApuntes,
  motivoSoloLectura,
  ...props
}: PropuestasConciliarProps) => (
  <>
    {props.soloLectura ? <AvisoBloqueo motivo={motivoSoloLectura} /> : null}
    <PropuestasFacturas {...props} />
    {ofrecerApuntes ? <PropuestasApuntes {...props} /> : null}
  </>
);

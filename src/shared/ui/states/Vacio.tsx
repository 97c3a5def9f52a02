import { Mensaje, type MensajeProps } from './Mensaje';

/** A load that worked and found nothing. */
export function Vacio({ icon = 'inbox', ...props }: Omit<MensajeProps, 'icon'> & Partial<MensajeProps>) {
  return <Mensaje icon={icon} {...props} />;
}

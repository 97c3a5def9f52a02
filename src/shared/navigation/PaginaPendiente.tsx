import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';

/** Stands where a screen is still to come. */
export const PaginaPendiente = ({ title }: { title: string }) => (
  <Pantalla>
    <Mensaje icon="clock" title={title} text="Esta pantalla llegará pronto." />
  </Pantalla>
);

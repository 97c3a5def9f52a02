/*
 * Stacks the four sections of the instructor's settings on one screen; it passes them nothing, so
 * each sees to its own data.
 */
import { Pantalla } from '@/shared/ui/screen/Pantalla';

import { SeccionAgenda } from '../components/ajustes/SeccionAgenda';
import { SeccionAplicacion } from '../components/ajustes/SeccionAplicacion';
import { SeccionFicha } from '../components/ajustes/SeccionFicha';
import { SeccionUbicacion } from '../components/ajustes/SeccionUbicacion';

export function ConfiguracionProfesor() {
  return (
    <Pantalla>
      <SeccionAgenda />
      <SeccionFicha />
      <SeccionUbicacion />
      <SeccionAplicacion />
    </Pantalla>
  );
}

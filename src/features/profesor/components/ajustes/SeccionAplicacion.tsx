/*
 * Shows the installed version through VersionInstalada, with a caption on when to read that line
 * out to the office and what the button does.
 */
import { VersionInstalada } from '@/shared/ota/VersionInstalada';
import { Seccion } from '@/shared/ui/basics/Seccion';
import { Text } from '@/shared/ui/basics/Text';

export const SeccionAplicacion = () => (
  <Seccion titulo="Aplicación">
    <VersionInstalada />
    <Text variant="caption" tone="muted">
      Si en la oficina te piden «qué versión llevas», di esta línea tal cual. La app comprueba sola las
      actualizaciones al abrirse; este botón fuerza la comprobación.
    </Text>
  </Seccion>
);

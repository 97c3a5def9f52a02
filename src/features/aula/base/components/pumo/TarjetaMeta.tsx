import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

import { VERDE_AULA } from '../../colores';
import { porcentajeMeta } from '../../rules/progreso';
import type { PanelGamificacion } from '../../services/gamificacion';
import { Barra } from '@/shared/ui/basics/Barra';
import { Tarjeta } from '../Tarjeta';

const CUMPLIDA = (
  <Insignia icon="check" color={tone.success} background={tone.successSoft}>
    Cumplida
  </Insignia>
);

export function TarjetaMeta({ panel }: { panel: PanelGamificacion }) {
  const { xpHoy, metaDiaria, metaCumplida } = panel;
  return (
    <Tarjeta icon="target" titulo="Meta de hoy" insignia={metaCumplida && CUMPLIDA}>
      <Barra percent={porcentajeMeta(panel)} color={VERDE_AULA} label="Meta de hoy" />
      <Text variant="caption" tone="muted">{`${xpHoy}/${metaDiaria} XP`}</Text>
    </Tarjeta>
  );
}

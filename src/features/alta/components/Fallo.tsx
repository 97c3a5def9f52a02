import { Button } from '@/shared/ui/basics/Button';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { tone } from '@/shared/ui/theme/tokens';

/** What a step could not load, if anything, with another try. */
export const Fallo = ({ texto, onReintentar }: { texto: string | null; onReintentar: () => unknown }) =>
  texto ? (
    <ALaVista>
      <LineaAviso
        tone="danger"
        right={
          <Button size="sm" variant="outline" accent={tone.danger} onPress={() => void onReintentar()}>
            Reintentar
          </Button>
        }
      >
        {texto}
      </LineaAviso>
    </ALaVista>
  ) : null;

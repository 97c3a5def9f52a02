import { Button } from '../basics/Button';
import { ALaVista } from '../screen/Desplazable';
import { tone } from '../theme/tokens';
import { LineaAviso } from './LineaAviso';

/** What a step could not load, if anything, with another try. */
export const Fallo = ({ text, onRetry }: { text: string | null; onRetry: () => unknown }) =>
  text ? (
    <ALaVista>
      <LineaAviso
        tone="danger"
        right={
          <Button size="sm" variant="outline" accent={tone.danger} onPress={() => void onRetry()}>
            Reintentar
          </Button>
        }
      >
        {text}
      </LineaAviso>
    </ALaVista>
  ) : null;

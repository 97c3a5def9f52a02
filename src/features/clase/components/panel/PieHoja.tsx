import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import type { NombreIcono } from '@/shared/ui/basics/Icono';

interface PieHojaProps {
  text: string;
  /** In its place while the request runs. */
  busyText: string;
  busy: boolean;
  danger?: boolean;
  icon?: NombreIcono;
  onPress: () => void;
  onClose: () => void;
}

/** The buttons of the panel's sheets. Nobody is kept waiting on a silent line: the answer is told wherever they are. */
export const PieHoja = ({ text, busyText, busy, danger, icon, onPress, onClose }: PieHojaProps) => (
  <FilaBotones>
    <Button variant="outline" size="lg" onPress={onClose}>
      Cerrar
    </Button>
    <Button
      variant={danger ? 'destructive' : 'primary'}
      size="lg"
      icon={icon}
      disabled={busy}
      onPress={onPress}
    >
      {busy ? busyText : text}
    </Button>
  </FilaBotones>
);

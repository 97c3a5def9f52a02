import { CampoBoton } from '@/shared/ui/CampoBoton';

interface CampoFechaProps {
  label: string;
  valor?: string;
  soloLectura: boolean;
  onPress: () => void;
}

/** Day, month and year of a text that has them; other texts stay as they are. */
function fechaVista(valor: string): string {
  const [ano, mes, dia] = valor.split('-');
  return ano && mes && dia ? `${dia}/${mes}/${ano}` : valor;
}

export const CampoFecha = ({ label, valor = '', soloLectura, onPress }: CampoFechaProps) => (
  <CampoBoton
    label={label}
    valor={fechaVista(valor)}
    placeholder={soloLectura ? '' : 'dd/mm/aaaa'}
    iconoFinal="calendar"
    disabled={soloLectura}
    onPress={onPress}
  />
);

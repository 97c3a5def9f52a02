import { CampoBoton } from '@/shared/ui/CampoBoton';

import { fechaVista } from '../rules/fechaVista';

interface CampoFechaProps {
  label: string;
  valor?: string;
  soloLectura: boolean;
  onPress: () => void;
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

/*
 * Shows a date as `fechaVista` writes it, on a button whose press the caller handles; read-only
 * disables it and drops the format hint.
 */
import { CampoBoton } from '@/shared/ui/forms/CampoBoton';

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
    value={fechaVista(valor)}
    placeholder={soloLectura ? '' : 'dd/mm/aaaa'}
    endIcon="calendar"
    disabled={soloLectura}
    onPress={onPress}
  />
);

import { Pastillas } from '@/shared/ui/forms/Pastillas';

import type { HojaAgendar } from '../../hooks/reserva/useHojasAgendar';

const PESTANAS = [
  ['clase', 'Clase'],
  ['solicitar', 'Solicitar'],
] as const;

interface PestanasProps {
  activa: HojaAgendar;
  onCambiar: (hoja: HojaAgendar) => void;
}

export const PestanasClaseSolicitar = ({ activa, onCambiar }: PestanasProps) => (
  <Pastillas
    tabs
    label="Qué añadir a la agenda"
    options={PESTANAS}
    value={activa}
    onChange={(hoja) => hoja !== activa && onCambiar(hoja)}
  />
);

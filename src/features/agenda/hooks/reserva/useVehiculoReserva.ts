import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { getOpcionesClase } from '../../services/reserva';

/** The vehicle of a booking: the one used last, until another is chosen. Each opening asks for the list anew. */
export function useVehiculoReserva(abiertaEn: Date, enabled: boolean) {
  const consulta = useQuery({
    queryKey: ['profesor', 'reserva', 'opciones', abiertaEn.getTime()],
    queryFn: getOpcionesClase,
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
    enabled,
  });
  const [aMano, elegir] = useState<number | null>(null);
  const id = aMano ?? consulta.data?.ultimoVehiculoId;
  return { consulta, elegido: consulta.data?.vehiculos.find((uno) => uno.id_vehiculo === id), elegir };
}

export type VehiculoReserva = ReturnType<typeof useVehiculoReserva>;

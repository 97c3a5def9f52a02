import { skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { claseDeReferencia, matriculaPorDefecto } from '../../rules/matricula';
import type { Clase } from '../../services/agenda';
import { fetchMatriculasAlumno } from '../../services/alumnos';

export interface Candidato {
  personaId: number;
  nombre: string;
}

interface Contexto {
  /** The categories of the chosen vehicle. */
  permisos: string[] | null;
  clases: Clase[];
  ahora: number;
  enabled: boolean;
}

/** The student of a booking and the enrolment that pays for it: the likeliest, until one is chosen by hand. */
export function useAlumnoReserva({ permisos, clases, ahora, enabled }: Contexto) {
  const [elegido, setElegido] = useState<Candidato | null>(null);
  const [aMano, elegirMatricula] = useState<number | null>(null);
  // Balances change with every class, so nothing is kept; and the button waits for this answer, so it is asked once.
  const matriculas = useQuery({
    queryKey: ['profesor', 'reserva', 'matriculas', elegido?.personaId],
    queryFn: elegido && enabled ? () => fetchMatriculasAlumno(elegido.personaId) : skipToken,
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });
  const referencia = elegido && claseDeReferencia(clases, elegido.personaId, ahora);

  return {
    elegido,
    elegir(alumno: Candidato | null) {
      setElegido(alumno);
      elegirMatricula(null);
    },
    matriculas,
    matriculaId: aMano ?? matriculaPorDefecto(matriculas.data ?? [], permisos, referencia?.categoria ?? null),
    elegirMatricula,
  };
}

export type AlumnoReserva = ReturnType<typeof useAlumnoReserva>;

/*
 * Offers a fixed set of deadlines for a reminder and sends the class with the chosen key to
 * `hojas.recordatorios`. No time is counted here.
 */
import { useLastPresent } from '@/shared/hooks/useLastPresent';

import type { EstadoHojasDeClase } from '../../hooks/acciones/useHojasDeClase';
import { nombreAlumno } from '../../rules/clase';
import { AccionesClaseSheet } from './AccionesClaseSheet';

/**
 * The title doubles as part of the sentence: "2 horas" gives "Si no confirma en 2 horas, la clase
 * se anula sola".
 */
const conPlazo = (clave: '1h' | '2h' | '4h', titulo: string) =>
  ({
    clave,
    icono: 'clock',
    titulo,
    descripcion: `Si no confirma en ${titulo}, la clase se anula sola`,
  }) as const;

/**
 * The `as const` keeps each `clave` a literal, so `enviar` receives one of four known keys and not
 * just a string.
 */
const PLAZOS = [
  { clave: 'sin', icono: 'send', titulo: 'Sin límite', descripcion: 'El recordatorio de siempre' },
  conPlazo('1h', '1 hora'),
  conPlazo('2h', '2 horas'),
  conPlazo('4h', '4 horas'),
] as const;

/** Sends a reminder with the time that the student has to confirm. The platform keeps watch over it. */
export function PlazoRecordatorio({ hojas }: { hojas: EstadoHojasDeClase }) {
  const abierta = hojas.claseDe('plazo');
  const clase = useLastPresent(abierta);
  if (!clase) return null;
  const { titulo, enviar } = hojas.recordatorios;
  return (
    <AccionesClaseSheet
      visible={abierta !== null}
      titulo={titulo(clase)}
      subtitulo={`${nombreAlumno(clase) ?? 'El alumno'} · ¿plazo para confirmar?`}
      acciones={PLAZOS.map((plazo) => ({ ...plazo, onPress: () => enviar(clase, plazo.clave) }))}
      onClose={hojas.cerrar}
    />
  );
}

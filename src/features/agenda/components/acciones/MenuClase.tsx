/*
 * Builds the list of actions that suit a class's state and shows it in a sheet. Choosing one does
 * no work here: it asks `hojas` to open another sheet for the same class, or to start the
 * reminder.
 */
import { useLastPresent } from '@/shared/hooks/useLastPresent';

import type { EstadoHojasDeClase } from '../../hooks/acciones/useHojasDeClase';
import { franjaClase, nombreAlumno } from '../../rules/clase';
import type { Clase } from '../../services/agenda';
import { AccionesClaseSheet, type AccionHoja } from './AccionesClaseSheet';

/**
 * A cancelled class gets one action, a class whose slot was given up gets three, and any other
 * gets four.
 */
function accionesDe(clase: Clase, hojas: EstadoHojasDeClase): AccionHoja[] {
  const reasignar: AccionHoja = {
    clave: 'reasignar',
    icono: 'user-plus',
    titulo: clase.liberada ? 'Asignar alumno' : 'Cambiar de alumno',
    descripcion: clase.liberada
      ? 'El hueco sigue reservado: elige a quién llevar'
      : 'Mismo día y hora, otro alumno del centro',
    onPress: () => hojas.abrir('reasignar', clase),
  };
  // Has to come before the rest of the list, which is for classes that still stand.
  if (clase.estado === 'cancelada') return [reasignar];
  const duplicar: AccionHoja = {
    clave: 'duplicar',
    icono: 'copy',
    titulo: 'Duplicar la clase',
    descripcion: 'Mismo alumno, otro día u hora',
    onPress: () => hojas.abrir('copiar', clase),
  };
  return [
    reasignar,
    ...(clase.liberada ? [] : [duplicar]),
    {
      clave: 'whatsapp',
      icono: 'message-circle',
      titulo: 'Enviar WhatsApp',
      descripcion: 'Recordatorio de la clase al alumno',
      onPress: () => hojas.recordar(clase),
    },
    {
      clave: 'anular',
      icono: 'x-circle',
      titulo: 'Anular la clase',
      descripcion: 'Con motivo; el aviso al alumno va aparte',
      tono: 'gris',
      // The key opened is "cancelar", not the "anular" of `clave`: `HojasDeClase` looks the class
      // up under it. Duplicating likewise opens "copiar".
      onPress: () => hojas.abrir('cancelar', clase),
    },
  ];
}

/** What can be done with a class without opening it. */
export function MenuClase({ hojas }: { hojas: EstadoHojasDeClase }) {
  const abierta = hojas.claseDe('menu');
  // Title and actions go by the last class, while `visible` goes by `abierta`, so the sheet keeps
  // its content as it closes.
  const clase = useLastPresent(abierta);
  if (!clase) return null;
  return (
    <AccionesClaseSheet
      visible={abierta !== null}
      titulo={nombreAlumno(clase) ?? 'Clase'}
      subtitulo={franjaClase(clase) + (clase.liberada ? ' · hueco libre' : '')}
      acciones={accionesDe(clase, hojas)}
      onClose={hojas.cerrar}
    />
  );
}

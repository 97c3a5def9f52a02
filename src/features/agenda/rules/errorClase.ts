import { enTabla } from '@/shared/format/tabla';

export interface ErrorLegible {
  titulo: string;
  mensaje: string;
  /** The instructor may insist, by sending the same again with `campoConfirmacion` set. */
  reintentable: boolean;
  campoConfirmacion?: 'confirmarSinSaldo' | 'confirmarConflicto';
}

/** For moving a class and for giving it to another student. A booking has its own texts, in `services/reserva.ts`. */
const ERRORES: Record<string, Omit<ErrorLegible, 'reintentable'>> = {
  SIN_SALDO: {
    titulo: 'No le quedan clases',
    mensaje:
      'Este alumno no tiene saldo de clases. Puedes seguir igualmente: la clase quedará marcada como pendiente de saldo, como se hace en la oficina.',
    campoConfirmacion: 'confirmarSinSaldo',
  },
  SOLAPE_PROFESOR: {
    titulo: 'Ya tienes clase a esa hora',
    mensaje: 'Tienes otra clase en ese horario. Puedes moverla igualmente si sabes lo que haces.',
    campoConfirmacion: 'confirmarConflicto',
  },
  SOLAPE_VEHICULO: {
    titulo: 'El coche está cogido',
    mensaje: 'Ese coche ya tiene clase en ese horario. Puedes moverla igualmente si lo has hablado.',
    campoConfirmacion: 'confirmarConflicto',
  },
  YA_OCUPADA: {
    titulo: 'El hueco ya tiene alumno',
    mensaje: 'Alguien se ha adelantado y ha ocupado este hueco. Refresca la agenda para verlo.',
  },
  NO_LIBERADA: {
    titulo: 'Esta clase no está libre',
    mensaje: 'Solo se puede cambiar de alumno en un hueco que el alumno haya soltado.',
  },
  EN_PASADO: { titulo: 'La clase ya ha pasado', mensaje: 'No se puede tocar una clase que ya ocurrió.' },
  SOLO_LECTURA: {
    titulo: 'Esta clase no se puede tocar',
    mensaje: 'Está firmada o bloqueada. Si hay que cambiarla, avisa a la oficina.',
  },
  CARNET_INCOMPATIBLE: {
    titulo: 'Permiso incompatible',
    mensaje: 'Ese alumno no puede dar esta clase con el permiso que tiene.',
  },
  OTRO_CENTRO: {
    titulo: 'Ese alumno es de otro centro',
    mensaje: 'Solo puedes meter en este hueco a alumnos del centro donde es la clase.',
  },
};

/**
 * Why a change of a class was refused, for people:
 *
 *   errorClaseLegible(errorField(error, 'code'), errorField(error, 'mensaje', 'error'))
 */
export function errorClaseLegible(code?: string | null, mensaje?: string | null): ErrorLegible {
  const conocido = enTabla(ERRORES, code);
  if (conocido) return { ...conocido, reintentable: Boolean(conocido.campoConfirmacion) };
  return {
    titulo: 'No se ha podido hacer',
    mensaje: mensaje?.trim() || 'Inténtalo otra vez. Si vuelve a fallar, avisa a la oficina.',
    reintentable: false,
  };
}

/** For a change that the platform must decide on the spot, when `hayConexion` says no. */
export const SIN_RED = {
  titulo: 'Sin conexión',
  mensaje:
    'Esto necesita cobertura: el hueco puede ocuparlo otro y hay que comprobarlo en el momento. Vuelve a intentarlo cuando tengas señal.',
};

import { type Answer, type Call, refuse } from '../../http';
import { type DemoClase, matriculaDe, type Modelo } from './modelo';

/** A class change that the platform refuses: a sentence for people and a code for the app. */
export const rechazo = (status: number, code: string, mensaje: string) =>
  refuse(status, mensaje, { code, mensaje });

/** A route below "/mobile/profesor/clases/:id": an instructor reaches only their own classes. */
export const conClase =
  (modelo: Modelo, handler: (clase: DemoClase, call: Call) => Answer | Promise<Answer>) => (call: Call) => {
    const clase = modelo.clases.find(({ id }) => id === Number(call.params.id));
    if (!clase) return refuse(404, 'Clase no encontrada');
    if (clase.identidadId !== call.session.identidadId) return refuse(403, 'Esta clase no es tuya');
    return handler(clase, call);
  };

/** Signed, withdrawn, finished or cancelled: only the office changes it now. */
export const cerrada = ({ asistencia, firmaRetirada, estado }: DemoClase) =>
  Boolean(asistencia || firmaRetirada) || estado === 'finalizada' || estado === 'cancelada';

type Hueco = Pick<DemoClase, 'identidadId' | 'vehiculoId' | 'inicio' | 'fin'> & { id?: number };

/** The refusal for a time at which the instructor or the vehicle has another class; null when both are free. */
export function solape({ clases }: Modelo, hueco: Hueco) {
  const otras = clases.filter(
    ({ id, estado, inicio, fin }) =>
      id !== hueco.id && estado !== 'cancelada' && inicio < hueco.fin && hueco.inicio < fin,
  );
  if (otras.some(({ identidadId }) => identidadId === hueco.identidadId))
    return rechazo(409, 'SOLAPE_PROFESOR', 'Ya tienes una clase en ese horario.');
  if (hueco.vehiculoId !== null && otras.some(({ vehiculoId }) => vehiculoId === hueco.vehiculoId))
    return rechazo(409, 'SOLAPE_VEHICULO', 'El vehículo está ocupado en ese horario.');
  return null;
}

export const sinSaldo = (modelo: Modelo, clase: Pick<DemoClase, 'alumnoId' | 'matriculaId'>) =>
  (matriculaDe(modelo, clase)?.saldo ?? 1) > 0
    ? null
    : rechazo(409, 'SIN_SALDO', 'El alumno no tiene saldo suficiente.');

export const enPasado = (inicio: Date, ahora: Date) =>
  inicio < ahora ? rechazo(409, 'EN_PASADO', 'La fecha y hora indicadas ya han pasado.') : null;

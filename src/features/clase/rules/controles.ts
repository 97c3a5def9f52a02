import { type Clase, isNoShow, situacionClase } from '@/features/agenda';
import { sameYMD } from '@/shared/format/calendario';
import { parsePgTimestamp } from '@/shared/format/timestamp';

/** What the panel of a class offers. It goes by the class's own state, not by the one that its badge shows. */
export function controlesDe(clase: Clase, ahora: number) {
  const { estado, vehiculo_id, alumnos } = clase;
  const { firmada, firmaRetirada, firmable, falta } = situacionClase(clase, ahora);
  const inicio = parsePgTimestamp(clase.fecha_hora_inicio);
  const futura = inicio !== null && inicio.getTime() > ahora;
  const porDar = estado === 'planificada' || estado === 'confirmada';
  return {
    editarFecha: firmable,
    cambiarVehiculo: estado !== 'cancelada' && !firmaRetirada,
    editarRecogida: porDar && !firmaRetirada,
    km: firmada && vehiculo_id !== null,
    confirmar: estado === 'planificada' && firmable,
    continuarCierre: falta,
    evaluarFicha:
      ['confirmada', 'en_curso', 'finalizada'].includes(estado) && Boolean(alumnos[0]?.inscripcion_id),
    deshacerNoShow: isNoShow(clase) && inicio !== null && sameYMD(inicio, new Date(ahora)),
    /** By the student's signature, or by saying that they did not come. */
    pasarLista: firmable && !isNoShow(clase) && !futura,
    anular: porDar && firmable,
  };
}

export type Controles = ReturnType<typeof controlesDe>;

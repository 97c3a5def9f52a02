/*
 * Gathers what the agenda feature offers to the rest of the app: hooks, queries, rules, types and
 * row components are passed straight on from their own modules, while three components are wrapped
 * for loading on demand. The selection is deliberate in effect: `pintarClase`, `siFalla`,
 * `hayClase` and the copy mutation of `queries` are not among the exports here. A change to one of
 * the names listed reaches whoever imports from this index.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

export { useAlumnosAsignados } from './hooks/alumnos/useAlumnosAsignados';
export { useAlumnosNuevos } from './hooks/alumnos/useAlumnosNuevos';
export { useSolicitudesPendientes } from './hooks/solicitudes/useSolicitudesPendientes';
export { errorClaseLegible } from './rules/errorClase';
export {
  type AlumnoAntiguo,
  type AlumnoAprobado,
  type AlumnoAsignado,
  type AlumnosAsignados,
  type ClaseHistorica,
  fetchClasesHistoricoAlumno,
  fetchMatriculasAlumno,
  type HistoricoClasesAlumno,
} from './services/alumnos';
export { useSetVistaAgenda, useVistaAgenda } from './hooks/useVistaAgenda';
export {
  AGENDA_KEY,
  estaHecho,
  invalidarAgenda,
  useActualizarUbicacion,
  useCambiarVehiculo,
  useCancelarClase,
  useConfirmarClase,
  useMarcarNoShow,
  useMiAgenda,
  useReprogramarClase,
  useRevertirNoShow,
  useSiguienteMismoDia,
} from './queries';
export { type Asistencia, hasFirma, parseAsistencia } from './rules/asistencia';
export {
  claseInicioMs,
  esExamenClase,
  isNoShow,
  nombreAlumno,
  type PasoCierre,
  pasoPendiente,
  situacionClase,
} from './rules/clase';
export { eventoInicioMs, eventoVisual, horasEvento } from './rules/evento';
export { fmtHoras } from './rules/horas';
export { mensajeCancelacion } from './rules/mensajeCancelacion';
export { agruparPorDia, buildClaseCountByDay, formatSectionHeaderLabel } from './rules/secciones';
export {
  colorIconoSesion,
  colorSesion,
  esCursoA,
  esSesionDeCursoA,
  mismaFirma,
  paramsFirmaSesion,
  sesionInicioMs,
} from './rules/sesion';
export { ocupantesDelDia } from './rules/ocupacion';
export { pendientesDeFirma, totalesDe } from './rules/totales';
export { VISTA_AGENDA_OPCIONES, type VistaAgenda } from './rules/vista';
export type { Agenda, Clase, EventoAgenda, SesionCurso } from './services/agenda';
export type { DatosReprogramacion, RespuestaNoShow, SiguienteClase } from './services/clases';
export { RecordatorioSiguienteCheck } from './components/acciones/RecordatorioSiguienteCheck';
export { EstadoBadge } from './components/filas/EstadoBadge';
export { EventoRow } from './components/filas/EventoRow';
export { FilaClase } from './components/filas/FilaClase';
export { SesionRow } from './components/filas/SesionRow';
export { TipoCursoIcono } from './components/filas/TipoCursoIcono';
export { enDuda } from './rules/enDuda';
export { barColor } from './rules/barColor';
export { itemsDelDia } from './rules/itemsDelDia';
export { useAnularClase } from './hooks/acciones/useAnularClase';
export { useRecordatorios } from './hooks/acciones/useRecordatorios';
export { useHojasAgendar } from './hooks/reserva/useHojasAgendar';

/**
 * The import sits inside a function, so its module is asked for only when that function is called.
 * What arrives is a module object and not a component, hence the name of the export beside it.
 */
export const HojasAgendar = lazyComponent(() => import('./components/reserva/HojasAgendar'), 'HojasAgendar');
export const CopiarClaseModal = lazyComponent(
  () => import('./components/copia/CopiarClaseModal'),
  'CopiarClaseModal',
);
/**
 * `RecordatorioSiguienteCheck`, from the same folder, is exported directly above, but this sheet
 * is not. A plain re-export of it would load its module along with the index and undo the
 * deferral.
 */
export const HojaCancelarClase = lazyComponent(
  () => import('./components/acciones/HojaCancelarClase'),
  'HojaCancelarClase',
);

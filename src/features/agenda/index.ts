export { useAlumnosAsignados } from './hooks/alumnos/useAlumnosAsignados';
export { useAlumnosNuevos } from './hooks/alumnos/useAlumnosNuevos';
export { errorClaseLegible, type ErrorLegible } from './rules/errorClase';
export {
  type AlumnoAntiguo,
  type AlumnoAprobado,
  type AlumnoAsignado,
  type AlumnosAsignados,
  type ClaseHistorica,
  fetchClasesHistoricoAlumno,
  fetchMatriculasAlumno,
  type HistoricoClasesAlumno,
  type MatriculaAlumno,
} from './services/alumnos';

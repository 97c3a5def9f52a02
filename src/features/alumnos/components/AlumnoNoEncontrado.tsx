/*
 * Shows a fixed message for a student outside the instructor's assignments.
 */
import { Mensaje } from '@/shared/ui/states/Mensaje';

export const AlumnoNoEncontrado = () => (
  <Mensaje icon="user-x" title="Alumno no encontrado en tus asignaciones" />
);

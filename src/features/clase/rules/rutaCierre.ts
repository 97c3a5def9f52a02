import { type Clase, nombreAlumno, type PasoCierre } from '@/features/agenda';

/** The screen on which the instructor signs. Of a class that no agenda has shown yet, only its id is known. */
export const rutaFirmaProfesor = (claseId: number, alumnoNombre: string, clase?: Clase) =>
  ({
    pathname: '/(app)/(profesor)/cierre/firma-profesor',
    params: { claseId: String(claseId), alumnoNombre, tieneVehiculo: clase?.vehiculo_id ? '1' : '0' },
  }) as const;

/** Where a step of a class's closing is made up for. */
export const rutaCierre = (paso: PasoCierre, clase: Clase) =>
  paso === 'km'
    ? ({ pathname: '/(app)/(profesor)/cierre/km', params: { claseId: String(clase.id) } } as const)
    : rutaFirmaProfesor(clase.id, nombreAlumno(clase) ?? '', clase);

import type { Area } from '../../area';
import { ok } from '../../http';
import { agenda } from '../agenda';
import { conClase } from '../agenda/reglas';
import { vehiculos } from '../vehiculos';
import { inicios } from './inicio';

/** The odometer at the start and at the end of a class. */
export const kmClases = ((on, { of }) => {
  on(
    'GET',
    '/mobile/profesor/clases/:id/km',
    conClase(of(agenda), ({ id, vehiculoId }) => {
      const coche = of(vehiculos).vehiculos.find(({ id_vehiculo }) => id_vehiculo === vehiculoId);
      const inicio = of(inicios).get(id);
      return ok({
        vehiculo: coche
          ? {
              id: coche.id_vehiculo,
              nombre: `${coche.marca} ${coche.modelo}`,
              matricula: coche.matricula,
              km_actual: coche.km,
            }
          : null,
        ya_registrado: false,
        inicio: inicio ? { km_salida: inicio.km_salida } : null,
        registro_existente: null,
      });
    }),
  );
}) satisfies Area;

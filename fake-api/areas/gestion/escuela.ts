/*
 * Lists instructors and vehicles for the office, reshaping what the agenda and vehicle areas hold
 * without keeping a copy. Both routes go through `conModulo` with 'autoescuela', so a caller
 * without that module is refused before a list is built.
 */
import type { Area } from '../../area';
import { ok } from '../../http';
import { plano } from '../../plano';
import { agenda } from '../agenda';
import { vehiculos } from '../vehiculos';
import { conModulo } from './conModulo';

/** The school's instructors and its fleet, as the office lists them. */
export const escuela: Area<void> = (on, context) => {
  on(
    'GET',
    '/mobile/profesores',
    conModulo(context, 'autoescuela', () => {
      const profesores = context.of(agenda).profesores.map(({ identidadId, personaId, nombre: completo }) => {
        // The first word is taken as the first name and the rest as surnames. Phone and e-mail are
        // derived from the ids and the name, so they are the same on each request.
        const [nombre = '', ...apellidos] = completo.split(' ');
        return {
          id: identidadId,
          persona_id: personaId,
          nombre,
          apellidos: apellidos.join(' '),
          movil: `6${String(personaId * 7).slice(-2)} ${personaId + 135} ${identidadId * 7}`,
          email: `${plano(nombre)}@faro.test`,
        };
      });
      return ok({ profesores, total: profesores.length });
    }),
  );

  on(
    'GET',
    '/mobile/vehiculos',
    conModulo(context, 'autoescuela', () => {
      // `permiso` carries just the first entry of `permisos`, or null when there is none.
      const flota = context.of(vehiculos).vehiculos.map((uno) => ({
        id: uno.id_vehiculo,
        matricula: uno.matricula,
        nombre: `${uno.marca} ${uno.modelo}`,
        marca: uno.marca,
        permiso: uno.permisos[0] ?? null,
        tipo_vehiculo: uno.tipo_vehiculo,
      }));
      return ok({ vehiculos: flota, total: flota.length });
    }),
  );
};

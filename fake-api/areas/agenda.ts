import { ok } from '../http';
import type { Area } from '../area';

interface DemoSolicitud {
  id: number;
  /** The instructor's profile that asked. */
  identidadId: number;
  estado: 'pendiente' | 'aprobada' | 'rechazada';
}

/** What instructors ask the office for. */
export const agenda: Area<{ solicitudes: DemoSolicitud[] }> = (on) => {
  const data: { solicitudes: DemoSolicitud[] } = {
    solicitudes: [
      { id: 1, identidadId: 102, estado: 'pendiente' },
      { id: 2, identidadId: 102, estado: 'aprobada' },
      { id: 3, identidadId: 102, estado: 'pendiente' },
    ],
  };
  on('GET', '/mobile/profesor/solicitudes', ({ session, query }) =>
    ok({
      solicitudes: data.solicitudes.filter(
        ({ identidadId, estado }) =>
          identidadId === session.identidadId && (!query.estado || query.estado === estado),
      ),
    }),
  );
  return data;
};

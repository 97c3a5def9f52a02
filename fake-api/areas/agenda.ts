import { ok } from '../http';
import type { Area } from '../platform';

interface DemoSolicitud {
  id: number;
  userId: number;
  estado: 'pendiente' | 'aprobada' | 'rechazada';
}

/** What instructors ask the office for. */
export const agenda: Area<{ solicitudes: DemoSolicitud[] }> = (on) => {
  const data: { solicitudes: DemoSolicitud[] } = {
    solicitudes: [
      { id: 1, userId: 2, estado: 'pendiente' },
      { id: 2, userId: 2, estado: 'aprobada' },
      { id: 3, userId: 2, estado: 'pendiente' },
    ],
  };
  on('GET', '/mobile/profesor/solicitudes', ({ session, query }) =>
    ok({
      solicitudes: data.solicitudes.filter(
        ({ userId, estado }) => userId === session.userId && (!query.estado || query.estado === estado),
      ),
    }),
  );
  return data;
};

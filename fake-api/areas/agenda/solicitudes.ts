import { ok, type On } from '../../http';

interface DemoSolicitud {
  id: number;
  /** The instructor's profile that asked. */
  identidadId: number;
  estado: 'pendiente' | 'aprobada' | 'rechazada';
}

/** What instructors ask the office for. */
export function solicitudes(on: On) {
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
}

import { CURSOS_HOY } from '../asistencia/demo';

/** Pairs a kiosk with the local platform. */
export const CODIGO_KIOSKO = 'kiosko-demo-4f7a9c21e8b3';

interface DemoFichaje {
  clientUuid: string;
  inscripcionId: number;
  fecha: string;
  tipo: 'entrada' | 'salida';
  hora: string;
  metodo: 'facial' | 'firma';
}

export interface Reloj {
  modo: 'facial' | 'firma';
  /** The courses that clock. */
  cursosActivos: Set<number>;
  /** By person; whoever is missing has not been asked. */
  consentimientos: Map<number, string>;
  textoConsentimiento: { html: string; version: string } | null;
  /** The kiosks' names by their code. Deleting one revokes it. */
  dispositivos: Map<string, string>;
  /** In the order in which they came. */
  fichajes: DemoFichaje[];
}

const CONSENTIMIENTO = `<h2>Reconocimiento facial en el control de asistencia</h2>
<p>La autoescuela comparará tu cara con la foto de tu ficha para registrar tu entrada y tu salida del curso.
La comparación se hace en este dispositivo, y de cada fichaje se guarda una foto como justificante.</p>
<p>Es <strong>voluntario</strong>: si lo prefieres, puedes fichar con tu firma.</p>
<p>Puedes retirar tu consentimiento cuando quieras en la secretaría del centro.</p>`;

/** Nobody has clocked yet. Rubén Castaño has not been asked for his consent, and María José Fernández has declined. */
export const reloj = (): Reloj => ({
  modo: 'firma',
  cursosActivos: new Set(Object.values(CURSOS_HOY)),
  consentimientos: new Map<number, string>([
    ...[1, 2, 4, 6, 7, 8, 9].map((persona) => [persona, 'aceptado'] as const),
    [5, 'rechazado'],
  ]),
  textoConsentimiento: { html: CONSENTIMIENTO, version: '2026-01' },
  dispositivos: new Map([[CODIGO_KIOSKO, 'Tablet de recepción']]),
  fichajes: [],
});

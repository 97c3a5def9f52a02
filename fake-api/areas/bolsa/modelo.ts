import type { Answer, Call } from '../../http';
import { refuse } from '../../http';

export const BOLSA = '/mobile/profesor/bolsa';

type Rango = 'platinum' | 'gold' | 'vip';
type Sombrero = 'independiente' | 'adscrito';

interface Franquicia {
  id: number;
  nombre: string;
  permisos: { id: number; nombre: string | null; codigo: string }[];
}

export interface DemoOferta {
  id: number;
  estado: 'activa' | 'pausada' | 'completa';
  sombrero: Sombrero;
  prestadora_franquicia_id: number;
  permiso_id: number;
  zonas: string[];
  precio_clase: number | null;
  plazas_libres: number;
  plazas_total: number;
  plazo_dias: number;
}

export interface DemoCandidato {
  id: number;
  ofertaId: number;
  vence: Date;
  /** False once it has been answered, or the student has chosen somebody else. */
  pendiente: boolean;
  nombre: string;
  telefono: string | null;
  /** What the instructor may know before confirming. */
  perfil: Record<string, unknown>;
}

export interface DemoContrato {
  id: number;
  ofertaId: number;
  /** The candidacy that it came from, while it can be undone. */
  candidaturaId?: number;
  /** The student's `personaId` in the agenda, when they are there. */
  alumnoId?: number;
  nombre: string;
  telefono: string | null;
  estado: string;
  /** The day before which the first class must take place. */
  limite: string;
  firmadas: number;
  motivo?: string;
}

/** The one instructor who has joined the network, and all that is theirs on it. */
export interface Bolsa {
  identidadId: number;
  techo: Rango;
  techoReducidoHasta: string | null;
  seguidos: number;
  /** The manager's, for lowering a price. */
  pin: string;
  propia: (Franquicia & { numeracion_ok: boolean }) | null;
  adscritas: (Franquicia & { precio_clase: number | null; plazo_adscrito_dias: number | null })[];
  ofertas: DemoOferta[];
  candidatos: DemoCandidato[];
  contratos: DemoContrato[];
}

export const rangoDe = (dias: number): Rango => (dias <= 1 ? 'platinum' : dias <= 10 ? 'gold' : 'vip');

export const franquiciaDe = ({ propia, adscritas }: Bolsa, id: number) =>
  [propia, ...adscritas].find((una) => una?.id === id);

export const ofertaDe = (bolsa: Bolsa, id: number) => bolsa.ofertas.find((una) => una.id === id)!;

export const pendientes = (bolsa: Bolsa) => bolsa.candidatos.filter((uno) => uno.pendiente);

export const vivo = ({ estado }: DemoContrato) =>
  ['pendiente_firma', 'en_plazo', 'cumplido', 'cumplido_tarde'].includes(estado);

export const siguienteId = (filas: { id: number }[]) => Math.max(0, ...filas.map(({ id }) => id)) + 1;

/** Takes a place of an offer (-1) or gives it back (1). */
export function moverPlazas(oferta: DemoOferta, plazas: number) {
  oferta.plazas_libres += plazas;
  if (oferta.estado !== 'pausada') oferta.estado = oferta.plazas_libres > 0 ? 'activa' : 'completa';
}

/** For every route but the status: it answers only whoever has joined. */
export const adherido = (bolsa: Bolsa, handler: (call: Call) => Answer) => (call: Call) =>
  call.session.identidadId === bolsa.identidadId ? handler(call) : refuse(403, 'sin_adhesion');

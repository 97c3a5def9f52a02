import { invalidarAgenda, pintarClase } from '../queries';
import type { Soltada } from '../rules/soltada';
import type { Clase } from '../services/agenda';

type Sitio = Pick<Clase, 'fecha_hora_inicio' | 'fecha_hora_fin'>;

/** By class: how many of its moves are under way, and where the platform is last known to have it. */
const enCamino = new Map<number, { movimientos: number; sitio: Sitio }>();

/**
 * Shows a class where it was dropped, in every cached range, while `enviar` finds out whether the platform agrees. The
 * way back touches this class alone: what was fetched or moved meanwhile stays. On a silent line a class may be dragged
 * on from its painted place; it never goes back to that.
 */
export async function pintarEnDestino(
  { clase, inicio, duracionMin }: Soltada,
  enviar: () => Promise<boolean>,
) {
  const destino = {
    fecha_hora_inicio: inicio.toISOString(),
    fecha_hora_fin: new Date(inicio.getTime() + duracionMin * 60_000).toISOString(),
  };
  const { fecha_hora_inicio, fecha_hora_fin } = clase;
  const camino = enCamino.get(clase.id) ?? { movimientos: 0, sitio: { fecha_hora_inicio, fecha_hora_fin } };
  enCamino.set(clase.id, camino);
  camino.movimientos += 1;
  pintarClase(clase.id, destino);

  const movida = await enviar();
  if (movida) camino.sitio = destino;
  camino.movimientos -= 1;
  if (camino.movimientos === 0) enCamino.delete(clase.id);
  if (!movida) {
    if (camino.movimientos === 0) pintarClase(clase.id, camino.sitio);
    // The move may have been made and only its answer lost.
    invalidarAgenda();
  }
  return movida;
}

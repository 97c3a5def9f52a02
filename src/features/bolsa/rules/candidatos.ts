/*
 * Words a candidate for the screen: name, preferred times, wish to start, and the offer that was
 * chosen. The lookups are tolerant: a value without a label is shown as it came. The school of an
 * attached offer is found by `autoescuelaElegida`, whose result is meant for `textoOfertaElegida`.
 */
import { enTabla } from '@/shared/format/tabla';
import { unir } from '@/shared/format/texto';
import { SIN_NOMBRE } from '../services/campos';
import type { CandidatoBolsa } from '../services/candidatos';
import type { EstadoBolsa } from '../services/estado';
import type { OfertaBolsa } from '../services/ofertas';
import { conId, nombreFranquicia } from './catalogo';
import { nombreCortoRango } from './rangos';
import { textoSombreroYPrecio } from './textos';

const LABEL_FRANJA = { manana: 'mañanas', tarde: 'tardes', finde: 'fines de semana' };

const LABEL_EMPEZAR = {
  cuanto_antes: 'quiere empezar cuanto antes',
  este_mes: 'este mes',
  cuando_toque: 'cuando le toque',
};

export const nombreCandidato = ({ alumno }: CandidatoBolsa) => alumno.nombre_pila ?? SIN_NOMBRE;

/** mañanas, tardes y fines de semana */
export function textoFranjas(franjas: string[]) {
  // A slot without a label keeps its own text, and empty ones are dropped so that no stray comma
  // appears.
  const nombres = franjas.map((franja) => enTabla(LABEL_FRANJA, franja) ?? franja).filter(Boolean);
  // The last name is taken off for the "y". With ['tarde'] nothing is left in the list and the
  // result is "tardes"; an empty list gives an empty text.
  const ultima = nombres.pop() ?? '';
  return nombres.length > 0 ? `${nombres.join(', ')} y ${ultima}` : ultima;
}

/**
 * An unknown value is shown as it stands; null gives an empty text.
 */
export const textoEmpezar = (empezar: string | null) => enTabla(LABEL_EMPEZAR, empezar) ?? empezar ?? '';

/** The school of an attached offer, from whichever answer names it. */
export function autoescuelaElegida(
  { oferta }: CandidatoBolsa,
  ofertas: OfertaBolsa[],
  estado: EstadoBolsa | undefined,
) {
  // An independent offer has no attached school to name.
  if (oferta.sombrero !== 'adscrito') return null;
  const publicada = conId(ofertas, oferta.id);
  // The name in the candidate's own offer comes first, then the one in the instructor's list of
  // offers, then a search by id among the schools of the status. `publicada` is undefined when the
  // list lacks the offer, and the chain simply goes on.
  return (
    oferta.prestadora_nombre ??
    publicada?.prestadora_nombre ??
    nombreFranquicia(estado, oferta.prestadora_franquicia_id ?? publicada?.prestadora_franquicia_id ?? null)
  );
}

export const textoOfertaElegida = ({ oferta }: CandidatoBolsa, autoescuela: string | null) =>
  unir(textoSombreroYPrecio(oferta, autoescuela), nombreCortoRango(oferta.rango));

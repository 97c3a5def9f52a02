/** The zones, schools and licences that the status knows by name. */
import type { IdBolsa } from '../services/campos';
import type { EstadoBolsa, PermisoBolsa, ZonaBolsa } from '../services/estado';

/**
 * Stands in while there is no status yet, and also when the status brings an empty list of zones.
 */
const ZONAS_BOLSA_FALLBACK: ZonaBolsa[] = [
  { slug: 'pamplona', label: 'Pamplona' },
  { slug: 'comarca-pamplona', label: 'Comarca de Pamplona' },
  { slug: 'tajonar', label: 'Tajonar' },
  { slug: 'noain', label: 'Noáin' },
  { slug: 'sarriguren', label: 'Sarriguren' },
  { slug: 'sanguesa', label: 'Sangüesa' },
  { slug: 'tudela', label: 'Tudela' },
  { slug: 'estella', label: 'Estella' },
  { slug: 'tafalla', label: 'Tafalla' },
];

export const AUTOESCUELA_SIN_NOMBRE = 'Autoescuela';

/** One answer may write as a text the id that another writes as a number. */
export const conId = <Fila extends { id: IdBolsa }>(filas: Fila[], id: IdBolsa | null) =>
  id === null ? undefined : filas.find((fila) => String(fila.id) === String(id));

/**
 * An empty list has length 0, which is falsy, so it counts the same as no status.
 */
export const zonasCatalogo = (estado: EstadoBolsa | undefined) =>
  estado?.zonas.length ? estado.zonas : ZONAS_BOLSA_FALLBACK;

/**
 * A slug that the catalogue does not know is shown as it is, so a zone never turns blank.
 */
export const labelZona = (slug: string, catalogo: ZonaBolsa[]) =>
  catalogo.find((zona) => zona.slug === slug)?.label ?? slug;

/**
 * Falls back from name to code to id, so a licence has a label even if the first two are null.
 */
export const etiquetaPermiso = ({ id, nombre, codigo }: PermisoBolsa) => nombre ?? codigo ?? String(id);

/** The instructor's own first. */
export const franquiciasDe = ({ franquicia_propia, franquicias_adscritas }: EstadoBolsa) =>
  franquicia_propia ? [franquicia_propia, ...franquicias_adscritas] : franquicias_adscritas;

/**
 * Null covers three cases: no status, no id, and an id that none of the instructor's schools has.
 */
export const nombreFranquicia = (estado: EstadoBolsa | undefined, id: IdBolsa | null) =>
  (estado && conId(franquiciasDe(estado), id)?.nombre) ?? null;

export function nombrePermiso(estado: EstadoBolsa | undefined, id: IdBolsa | null) {
  if (!estado) return null;
  const deFranquicias = franquiciasDe(estado).flatMap((franquicia) => franquicia.permisos);
  // `conId` takes the first match, so an accredited licence wins over the same id listed by a
  // school.
  const permiso = conId([...estado.permisos_acreditados, ...deFranquicias], id);
  return permiso ? etiquetaPermiso(permiso) : null;
}

/** The licences that an independent offer may use. */
export function permisosIndependiente(estado: EstadoBolsa): PermisoBolsa[] {
  // Three sources in order of preference, and the first with anything in it is used alone:
  // accredited licences, those of the instructor's own school, those of the attached schools.
  if (estado.permisos_acreditados.length > 0) return estado.permisos_acreditados;
  if (estado.franquicia_propia?.permisos.length) return estado.franquicia_propia.permisos;
  const todos = estado.franquicias_adscritas.flatMap((franquicia) => franquicia.permisos);
  // Several schools may list the same licence. The map keeps one per id, with the id as text: 1, 2
  // and "1" leave two entries, the last "1" in first place and then 2. Without this the choice
  // would show duplicates.
  return [...new Map(todos.map((permiso) => [String(permiso.id), permiso])).values()];
}

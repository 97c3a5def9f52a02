/*
 * Lists what saving a newly read document would change in a contact that already exists.
 * `cambiosContacto` takes the fields that `camposActualizacion` would send, compares them with the
 * stored record, and joins three groups in a fixed order: another person's number and name, the
 * compared fields, and the centre.
 */
import {
  type Centro,
  type ContactoNuevo,
  type FichaContacto,
  nombreCentro,
  sinVacios,
  textoSexo,
} from '@/features/contactos';
import { dniDeOtraPersona, type DocumentoLeido, nombreCompletoChip } from '@/features/identity-scan';

/** One line of the review, as it is shown. */
export interface CambioContacto {
  label: string;
  /**
   * Null when the contact has nothing stored there.
   */
  de: string | null;
  a: string;
}

export interface CentrosAlumno {
  centros: Centro[];
  /** The chosen one. */
  centro?: Centro;
}

/**
 * Pairs a record's field with its label, in the order in which the lines appear.
 */
const COMPARADOS = [
  ['domicilio', 'Dirección'],
  ['localidad', 'Localidad'],
  ['provincia', 'Provincia'],
  ['codigo_postal', 'C. Postal'],
  ['telefono', 'Teléfono'],
  ['email', 'Email'],
  ['sexo', 'Sexo'],
  ['nacionalidad', 'Nacionalidad'],
  ['fecha_nacimiento', 'F. nacimiento'],
] as const;

const sexoLabel = (sexo: string) => textoSexo(sexo) ?? sexo;
/**
 * Drops the time from a stored date: "2005-04-17T00:00:00" becomes "2005-04-17", so the same day
 * is not listed as a change. Text in another notation passes through as it is.
 */
const soloDia = (fecha: string) => /^\d{4}-\d{2}-\d{2}/.exec(fecha)?.[0] ?? fecha;
const A_LA_VISTA: Record<string, (valor: string) => string> = { sexo: sexoLabel, fecha_nacimiento: soloDia };

/** What an update sends. An empty field is left out: it would wipe the stored one. */
export const camposActualizacion = (data: DocumentoLeido, centro?: Centro): Partial<ContactoNuevo> =>
  sinVacios({
    domicilio: data.direccion?.trim(),
    localidad: data.localidad?.trim(),
    provincia: data.provincia?.trim(),
    codigo_postal: data.codigoPostal?.trim(),
    telefono: data.telefono?.trim(),
    email: data.email?.trim(),
    sexo: data.sexo,
    nacionalidad: data.nacionalidad?.trim(),
    fecha_nacimiento: data.fechaNacimiento,
    fecha_caducidad: data.fechaCaducidad,
    id_centro: centro?.id_centro,
    franquicia_id: centro?.franquicia_id ?? undefined,
    dni_nie: data.numero?.trim(),
    nombre: data.nombre?.trim(),
    apellido1: data.apellido1?.trim(),
    apellido2: data.apellido2?.trim(),
  });

/** Number and name are always sent, but listed only when they would be written over another person's. */
function cambiosDePersona(ficha: FichaContacto, data: DocumentoLeido): CambioContacto[] {
  if (!dniDeOtraPersona(ficha.dni_nie, data.numero)) return [];
  // The filter below removes a line whose new value is empty.
  return [
    { label: 'Documento', de: ficha.dni_nie, a: data.numero.trim() },
    { label: 'Nombre', de: ficha.nombre_completo || null, a: nombreCompletoChip(data) },
  ].filter(({ a }) => a);
}

function cambioDeCentro({ id_centro }: FichaContacto, { centros, centro }: CentrosAlumno): CambioContacto[] {
  if (!centro || centro.id_centro === id_centro) return [];
  const suyo = centros.find((uno) => uno.id_centro === id_centro);
  // A centre that is not in the list is shown by its id, 12 as "12"; a contact without a centre
  // gives null.
  const de = suyo ? nombreCentro(suyo) : (id_centro?.toString() ?? null);
  return [{ label: 'Centro', de, a: nombreCentro(centro) }];
}

export function cambiosContacto(ficha: FichaContacto, data: DocumentoLeido, centros: CentrosAlumno) {
  // Called without the centre, because `cambioDeCentro` compares that by itself and shows names
  // instead of ids.
  const campos = camposActualizacion(data);
  const deDatos = COMPARADOS.flatMap(([campo, label]): CambioContacto[] => {
    const ver = A_LA_VISTA[campo] ?? String;
    // Both sides go through the same formatter before they are compared, so a difference in
    // notation alone makes no line.
    const [de, a] = [ver(ficha[campo] ?? ''), ver(campos[campo] ?? '')];
    // An empty new value is no change, since the update leaves it out: a blank phone over a stored
    // one adds no line, while a phone where none was stored gives one with `de` null.
    return a && a !== de ? [{ label, de: de || null, a }] : [];
  });
  return [...cambiosDePersona(ficha, data), ...deDatos, ...cambioDeCentro(ficha, centros)];
}

import { fechaVista } from '../fechaVista';
import { normalizeDocumento } from '../numeroDocumento';
import type { DocumentoLeido } from '../../types';

/** What a contact record says of the person; anything may be missing. */
interface DatosDeFicha {
  dni_nie?: string | null;
  nombre_completo?: string | null;
  fecha_nacimiento?: string | null;
  sexo?: string | null;
  nacionalidad?: string | null;
  domicilio?: string | null;
  localidad?: string | null;
  provincia?: string | null;
  codigo_postal?: string | null;
  foto_file_id?: string | number | null;
  foto_path?: string | null;
}

export const ETIQUETA_CAMPO_CHIP = {
  dni_nie: 'Documento',
  nombre_completo: 'Nombre',
  fecha_nacimiento: 'F. nacimiento',
  sexo: 'Sexo',
  nacionalidad: 'Nacionalidad',
  domicilio: 'Domicilio',
  localidad: 'Localidad',
  provincia: 'Provincia',
  codigo_postal: 'Código postal',
  foto: 'Foto',
} as const;

type CampoChip = keyof typeof ETIQUETA_CAMPO_CHIP;

/** A change that a chip reading would make to a contact record, in words. */
export interface CambioChip {
  campo: CampoChip;
  etiqueta: string;
  /** Null when the record says nothing yet. */
  antes: string | null;
  despues: string;
}

type Texto = string | null | undefined;

/** Texts that differ only in accents, capitals or blanks are the same. */
export const normalizarTexto = (texto: Texto): string =>
  (texto ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase()
    .replace(/\s+/g, ' ')
    .trim();

export const normalizarDni = (numero: Texto): string => normalizeDocumento(numero ?? '');

/** A contact without a number is nobody else yet. */
export function dniDeOtraPersona(deLaFicha: Texto, delChip: Texto): boolean {
  const [ficha, chip] = [normalizarDni(deLaFicha), normalizarDni(delChip)];
  return ficha !== '' && chip !== '' && ficha !== chip;
}

export const nombreCompletoChip = ({ nombre, apellido1, apellido2 }: DocumentoLeido): string =>
  [nombre, apellido1, apellido2]
    .map((parte) => parte?.trim())
    .filter(Boolean)
    .join(' ');

const tal = (texto: Texto) => texto?.trim() || null;
const dia = (fecha: Texto) => (fecha ?? '').split('T')[0]!.trim();

const diaVisto = (fecha: Texto) => tal(fechaVista(dia(fecha)));

const letraSexo = (sexo: Texto) => normalizarTexto(sexo).charAt(0);

function sexoVisto(sexo: Texto) {
  const letra = letraSexo(sexo);
  if (letra === 'M') return 'Masculino';
  return letra === 'F' ? 'Femenino' : tal(sexo);
}

/** How each field is compared, and how it is shown where that is not as it stands. */
const CAMPOS: {
  campo: Exclude<CampoChip, 'foto'>;
  chip: (lectura: DocumentoLeido) => Texto;
  igual?: (texto: Texto) => string;
  visto?: (texto: Texto) => string | null;
}[] = [
  { campo: 'dni_nie', chip: (chip) => normalizarDni(chip.numero), igual: normalizarDni },
  { campo: 'nombre_completo', chip: nombreCompletoChip },
  { campo: 'fecha_nacimiento', chip: (chip) => chip.fechaNacimiento, igual: dia, visto: diaVisto },
  { campo: 'sexo', chip: (chip) => chip.sexo, igual: letraSexo, visto: sexoVisto },
  { campo: 'nacionalidad', chip: (chip) => chip.nacionalidad },
  { campo: 'domicilio', chip: (chip) => chip.direccion },
  { campo: 'localidad', chip: (chip) => chip.localidad },
  { campo: 'provincia', chip: (chip) => chip.provincia },
  { campo: 'codigo_postal', chip: (chip) => chip.codigoPostal },
];

/** What applying a chip reading would change in a contact record. What the chip does not say changes nothing. */
export function diffChipFicha(ficha: DatosDeFicha, lectura: DocumentoLeido): CambioChip[] {
  const cambios: CambioChip[] = CAMPOS.flatMap(({ campo, chip, igual = normalizarTexto, visto = tal }) => {
    const nuevo = chip(lectura);
    if (igual(nuevo) === '' || igual(nuevo) === igual(ficha[campo])) return [];
    const etiqueta = ETIQUETA_CAMPO_CHIP[campo];
    return { campo, etiqueta, antes: visto(ficha[campo]), despues: visto(nuevo) ?? '' };
  });
  if (lectura.fotoBase64) {
    const antes = ficha.foto_file_id || ficha.foto_path ? 'Foto actual' : null;
    cambios.push({ campo: 'foto', etiqueta: ETIQUETA_CAMPO_CHIP.foto, antes, despues: 'Foto del chip' });
  }
  return cambios;
}

/*
 * Builds the request bodies for a procedure and its parties out of the draft's data. Values
 * without content are left out instead of sent empty, so a body cannot say that a field was
 * cleared.
 */
import { juntar } from '@/shared/format/texto';

import type { DatosTramite, ParteTramite } from '../types';

type Chip = NonNullable<ParteTramite['datosChip']>;

/**
 * Drops undefined, null and the empty text, but keeps 0: a vehicle with 0 kilometres still sends
 * them.
 */
const conValor = <Campos extends object>(campos: Campos) =>
  Object.fromEntries(Object.entries(campos).filter(([, valor]) => (valor ?? '') !== '')) as Partial<Campos>;

export const apellidosDeChip = ({ apellido1, apellido2 }: Chip) => juntar(' ', apellido1, apellido2);

/**
 * A postcode goes along only when it is exactly five digits; otherwise the field is omitted and
 * the rest of the chip is still sent.
 */
const chipPayload = (chip: Chip) =>
  conValor({
    nif: chip.numero,
    nombre: chip.nombre,
    apellido1: chip.apellido1,
    apellido2: chip.apellido2,
    nacimiento: chip.fechaNacimiento,
    sexo: chip.sexo,
    domicilio: chip.direccion,
    municipio: chip.localidad,
    provincia: chip.provincia,
    cp: /^\d{5}$/.test(chip.codigoPostal ?? '') ? chip.codigoPostal : undefined,
  });

export const partePayload = ({ personaId, nombre, apellidos, dni, telefono, datosChip }: ParteTramite) =>
  conValor({
    persona_id: personaId,
    nombre,
    apellidos,
    dni,
    telefono,
    datos_chip: datosChip && chipPayload(datosChip),
  });

export const cuerpoPartes = ({ comprador, vendedor }: DatosTramite) => ({
  comprador: partePayload(comprador),
  vendedor: partePayload(vendedor),
});

/** `confirmado`: the user has seen the contacts that a party resembles, and goes on. */
export function cuerpoCreacion(datos: DatosTramite, confirmado: boolean) {
  // Picked by name so that other fields of the draft stay out of the body.
  const { matricula, marca, bastidor, kilometros, precio, notas } = datos;
  return {
    ...cuerpoPartes(datos),
    ...conValor({ matricula, marca, bastidor, kilometros, precio, notas }),
    ...(confirmado && { confirmed_action: true }),
  };
}

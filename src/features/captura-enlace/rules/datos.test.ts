/*
 * Checks how readings and proposals become capture data: cleaning, filling gaps, finding what is
 * missing and showing the address. What counts as a gap is the same throughout: null, undefined or
 * blank text, but not zero.
 */
import { camposIncompletos, chipADatos, DATOS_VACIOS, domicilioDe, mezclarDatos } from './datos';

it('turns a chip reading into capture data, with null for what does not fit', () => {
  // The birth date has slashes and the postcode three digits, so both become null instead of being
  // repaired; the expiry date only needs trimming.
  const leido = {
    tipo: 'DNI' as const,
    numero: '1234 5678z',
    nombre: ' ana  maría',
    apellido1: 'Soto',
    fechaNacimiento: '12/05/1990',
    fechaCaducidad: ' 2031-06-02 ',
    codigoPostal: '280',
    direccion: 'Calle  Mayor 3',
  };
  expect(chipADatos(leido)).toEqual({
    tipo_persona: 'fisica',
    nif: '12345678Z',
    nombre: 'ANA MARÍA',
    apellido1: 'SOTO',
    apellido2: null,
    nacimiento: null,
    sexo: null,
    nacionalidad: null,
    fecha_caducidad: '2031-06-02',
    domicilio_linea: 'CALLE MAYOR 3',
    municipio: null,
    provincia: null,
    cp: null,
  });
});

it('fills only the gaps of the base', () => {
  // The blank cp is a gap and takes 28001, while piso '0' is a value and keeps out the 2.
  const base = { tipo_persona: 'fisica' as const, nombre: 'ANA', cp: ' ', piso: '0' };
  const propuesta = {
    tipo_persona: 'juridica',
    nombre: 'EVA',
    cp: '28001',
    email: '  ',
    cliente: 0,
    piso: 2,
  };
  expect(mezclarDatos(base, propuesta)).toEqual({ ...base, cp: '28001', cliente: 0 });
  expect(mezclarDatos(base, null)).toEqual(base);
});

// An address line stands in for calle, so the second case does not list it; a surname of one space
// is still missing.
it.each([
  [DATOS_VACIOS, ['nif', 'nombre', 'apellido1', 'calle', 'cp', 'municipio', 'provincia']],
  [
    { tipo_persona: 'fisica' as const, nif: '1', nombre: 'A', apellido1: ' ', domicilio_linea: 'C' },
    ['apellido1', 'cp', 'municipio', 'provincia'],
  ],
  [{ tipo_persona: 'juridica' as const, cif: 'B1' }, ['razon_social', 'rep_nombre', 'rep_dni']],
])('knows what is missing of %j', (datos, campos) => {
  expect(camposIncompletos(datos)).toEqual(campos);
});

it('shows an address in parts as one line', () => {
  // The empty piso leaves no double space, and a full line wins over the parts.
  const partes = { tipo_persona: 'fisica' as const, calle: 'MAYOR', numero: '3', piso: null, puerta: 'B' };
  expect(domicilioDe(partes)).toBe('MAYOR 3 B');
  expect(domicilioDe({ ...partes, domicilio_linea: 'SOL 1' })).toBe('SOL 1');
});

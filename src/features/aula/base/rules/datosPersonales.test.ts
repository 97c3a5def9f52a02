import { ApiError } from '@/shared/api/ApiError';

import {
  avisoDe,
  avisoNacimiento,
  datosIniciales,
  displayToIso,
  isoToDisplay,
  perfilDe,
} from './datosPersonales';

const vacia = { nombre: '', apellido1: '', apellido2: '', dni_nie: '', telefono: '', fecha_nacimiento: '' };

it('begins with the record, and with the account where the record is empty', () => {
  expect(datosIniciales('Ana Gil Mas', { ...vacia, nombre: 'Anna', telefono: '600' })).toEqual({
    nombre: 'Anna',
    apellidos: 'Gil Mas',
    dni: '',
    telefono: '600',
    nacimiento: '',
  });
  expect(datosIniciales(undefined, { ...vacia, apellido2: 'Mas' }).apellidos).toBe('Mas');
});

it.each([
  ['2007-05-14T00:00:00Z', '14/05/2007', '2007-05-14'],
  ['14.5.2007', '14.5.2007', '14.5.2007'],
])('shows the date %s as %s and sends it as %s', (stored, shown, sent) => {
  expect(isoToDisplay(stored)).toBe(shown);
  expect(displayToIso(shown)).toBe(sent);
});

it.each([
  ['14.5.2007', null],
  ['', null],
  ['17/04/2005', null],
  ['31/04/2005', 'Pon una fecha válida (DD/MM/AAAA).'],
  ['17 abril', 'Pon una fecha válida (DD/MM/AAAA).'],
  // "20050417", typed year first.
  ['20/05/0417', 'Pon una fecha válida (DD/MM/AAAA).'],
  ['11/03/2026', 'La fecha no puede ser futura.'],
])('of a birth date "%s", where "14.5.2007" was stored, the field says %s', (nacimiento, aviso) => {
  const inicial = datosIniciales('Ana', { ...vacia, fecha_nacimiento: '14.5.2007' });
  expect(avisoNacimiento({ ...inicial, nacimiento }, inicial, '2026-03-10')).toBe(aviso);
});

it('removes a stored birth date only for somebody who has seen it', () => {
  const datos = datosIniciales('Ana', undefined);
  expect(perfilDe(datos, true)).toHaveProperty('fecha_nacimiento', null);
  expect(perfilDe(datos, false)).not.toHaveProperty('fecha_nacimiento');
});

it.each([
  [409, { error: 'dni_de_otra_persona' }, 'DNI ya registrado'],
  [409, { error: 'telefono_invalido' }, 'No se pudo guardar'],
  [400, { error: 'campos_obligatorios' }, 'Faltan campos obligatorios.'],
  [
    400,
    { error: 'campos_obligatorios', faltan: ['dni', 'nombre'] },
    'Para registrarte completa: dni, nombre.',
  ],
])('explains %s %j', (status, body, words) =>
  expect(Object.values(avisoDe(new ApiError('x', { status, headers: {}, body })))).toContain(words),
);

/*
 * Runs the capture rules as plain functions from one state to the next, with no screen or request.
 * Most cases start from one shared capture, opened once and standing at the chip step; the rules
 * copy it and never write to it, so the cases cannot disturb each other. The failure cases pass
 * made-up errors to trasError, from an open capture and from one still loading, since the two end
 * differently.
 */
import {
  alAbrir,
  alCambiar,
  alLeerChip,
  alRevisar,
  alSubirFoto,
  CAPTURA_NUEVA,
  type Captura,
} from './captura';
import { type ErrorCaptura, trasError } from './errores';

/**
 * 'identidad' is no step that alAbrir resumes, so with consent given the capture opens at 'chip'.
 */
const contexto = {
  nombre_pila: 'Ana',
  oficina: 'Faro',
  finalidad: 'x',
  tipo_persona: 'fisica' as const,
  propuesta: { calle: 'MAYOR', numero: '3', cp: '28001' },
  fotos: { anverso: false, reverso: false },
  paso: 'identidad',
  consentimiento: { aceptado: true, version: '1', corto: '', completo: '', aceptacion: '' },
};
/**
 * Today is passed in, so the limit for birth dates does not move with the clock.
 */
const HOY = '2026-03-10';
const abierta = alAbrir(CAPTURA_NUEVA, contexto);
/**
 * The required fields that the proposal above lacks, in the order of OBLIGATORIOS_FISICA: a check
 * below compares their keys with camposError, order included.
 */
const datosCompletos = { nif: '1', nombre: 'ANA', apellido1: 'SOTO', municipio: 'M', provincia: 'M' };

// A front photo already held gives 'ia', and missing consent outranks the step that was saved.
it.each([
  [{ paso: 'contacto' }, 'contacto', 'tecleado'],
  [{ paso: 'revision', fotos: { anverso: true, reverso: false } }, 'revision', 'ia'],
  [{ paso: 'otro' }, 'chip', 'tecleado'],
  [
    { paso: 'contacto', consentimiento: { ...contexto.consentimiento, aceptado: false } },
    'consentimiento',
    'tecleado',
  ],
])('opens where the person left it: %j', (cambio, paso, garantia) => {
  expect(alAbrir(CAPTURA_NUEVA, { ...contexto, ...cambio })).toMatchObject({ paso, garantia });
});

it('keeps one address, whoever read the other', () => {
  // The known street keeps the photo's line out, but provincia is no part of the line and still
  // fills its gap.
  const foto = alSubirFoto(abierta, 'reverso', {
    propuesta: { domicilio_linea: 'SOL 1', provincia: 'MADRID' },
  });
  expect(foto.datos).toMatchObject({ calle: 'MAYOR', provincia: 'MADRID' });
  expect(foto.datos.domicilio_linea).toBeUndefined();

  const leido = { tipo: 'DNI' as const, numero: '1', nombre: 'ANA', apellido1: 'SOTO', direccion: 'Sol 1' };
  // The chip's line wins and empties the old parts; the postcode stays because the chip brought
  // none.
  const chip = alLeerChip(abierta, leido);
  expect(chip.datos).toMatchObject({ domicilio_linea: 'SOL 1', calle: null, numero: null, cp: '28001' });
});

const error = (cambio: Partial<ErrorCaptura>): ErrorCaptura => ({
  status: 500,
  codigo: 'X',
  campos: [],
  mensaje: null,
  sinRed: false,
  ...cambio,
});

// One contact field among others is not enough for 'contacto': email and sexo are named in the
// notice, while numero counts as shown, under the address line.
it.each<[Partial<ErrorCaptura>, Partial<Captura>]>([
  [{ sinRed: true, status: null }, { paso: 'chip' }],
  [{ status: 404 }, { paso: 'cerrada', motivoCierre: 'El enlace no es válido.' }],
  [
    { status: 410, mensaje: 'caducada' },
    { paso: 'cerrada', motivoCierre: 'El enlace ha caducado. Pide uno nuevo a la oficina.' },
  ],
  [{ status: 410 }, { paso: 'cerrada', motivoCierre: 'Este enlace ya no está activo.' }],
  [{ status: 409, codigo: 'SIN_CONSENTIMIENTO' }, { paso: 'consentimiento' }],
  [
    { status: 409, codigo: 'SIN_FOTOS' },
    { paso: 'fotos', fotos: { anverso: false, reverso: false } },
  ],
  [{ status: 409 }, { paso: 'chip', aviso: { tipo: 'error', texto: 'No se pudo.' } }],
  [
    { status: 422, campos: ['telefono'] },
    { paso: 'contacto', camposError: ['telefono'] },
  ],
  [{ status: 422 }, { paso: 'revision' }],
  [
    { status: 422, codigo: 'DATOS_INCOMPLETOS', campos: ['nif', 'email', 'sexo', 'numero'] },
    {
      paso: 'revision',
      aviso: {
        tipo: 'error',
        texto: 'Faltan datos: revisa los campos marcados. También: Correo electrónico, Sexo.',
      },
    },
  ],
])('after %j it goes on where something can be done', (cambio, esperado) => {
  expect(trasError(abierta, error(cambio), 'No se pudo.')).toMatchObject(esperado);
});

// While loading no step can show a notice, so the capture closes; only 403 here counts as lasting.
it.each([
  [{ sinRed: true, status: null }, true],
  [{ status: 503 }, true],
  [{ status: 429 }, true],
  [{ status: 200 }, true],
  [{ status: 403 }, false],
])('a capture that did not open for %j is closed, to be tried again: %s', (cambio, reintentable) => {
  expect(trasError(CAPTURA_NUEVA, error(cambio), 'No.')).toMatchObject({ paso: 'cerrada', reintentable });
});

it('takes what the server refused of the contact along to its step', () => {
  // With the data complete, nif is dropped and email stays marked for the contact step.
  const revisada = {
    ...abierta,
    datos: { ...abierta.datos, ...datosCompletos },
    camposError: ['nif', 'email'],
  };
  expect(alRevisar(revisada, HOY)).toMatchObject({ paso: 'contacto', camposError: ['email'] });
  expect(alRevisar(abierta, HOY)).toMatchObject({ paso: 'chip', camposError: Object.keys(datosCompletos) });
});

it.each([
  ['1986-06-15', '1986-06-15'],
  [' 1/2/1980', '1980-02-01'],
  [HOY, HOY],
  ['1506-19', null],
  ['1986-02-30', null],
  ['2026-03-11', null],
  ['0417-05-20', null],
  // The office's own.
  ['1980-02-01T00:00:00Z', '1980-02-01T00:00:00Z'],
])('the birth date "%s" goes on as %s', (nacimiento, enviado) => {
  // Nothing else is missing, so the birth date alone decides. The last case equals this proposed
  // value and therefore skips the date check.
  const propuesta = { ...contexto.propuesta, ...datosCompletos, nacimiento: '1980-02-01T00:00:00Z' };
  const revisada = alRevisar(
    alCambiar(alAbrir(CAPTURA_NUEVA, { ...contexto, propuesta }), { nacimiento }),
    HOY,
  );
  expect(revisada).toMatchObject(
    enviado
      ? { paso: 'contacto', datos: { nacimiento: enviado } }
      : { paso: 'chip', camposError: ['nacimiento'] },
  );
});

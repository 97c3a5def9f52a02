/*
 * Checks the changes that a capture makes to its draft, each of which takes a draft and gives the
 * next one. The first half is about whose data it is: a chip, photo or phone stays while the party
 * is the same person and goes when it is another. The second half is about steps: what state a
 * change leaves them in, and where the user stands afterwards. Cases are functions from draft to
 * draft, so that one test body can run a whole table of them.
 */
import type { BorradorTramite, EleccionParte, PaginaCapturada } from '../types';
import { crearBorradorInicial } from './borrador';
import * as cambios from './cambios';

// The factory puts the real number rules in place of the whole feature, so nothing else that it
// exports exists in these tests.
jest.mock('@/features/identity-scan', () => jest.requireActual('../../identity-scan/rules/numeroDocumento'));

const crear = (pasosPendientes: string[] | null = null) =>
  crearBorradorInicial({ tramiteId: null, pasosPendientes, nfcDisponible: true }, 0);
const pagina = (uri: string): PaginaCapturada[] => [{ uri, name: uri, type: 'image/jpeg' }];
/**
 * A position past the end of the order means that the steps are over and the summary is next.
 */
const paso = ({ orden, pasoActual }: BorradorTramite) => orden[pasoActual] ?? 'resumen';

/**
 * The number is written differently from the one on the chip, 1111-h against 1111H, and the cases
 * of the same person rely on both being taken as equal.
 */
const ANA: EleccionParte = {
  personaId: 1,
  nombre: 'ANA GIL',
  dni: '1111-h',
  telefono: null,
  tieneDni: false,
};
const CHIP = { tipo: 'DNI', numero: '1111H', nombre: 'ANA', apellido1: 'GIL', apellido2: 'PAZ' } as const;

/** Ana is the buyer, with her chip, photo and phone, and nothing is left to do. */
function conAna() {
  let b = crear(['parte_comprador', 'nfc_comprador', 'foto_dni_comprador', 'telefono_comprador']);
  b = cambios.elegirParte(b, 'comprador', ANA);
  b = cambios.confirmarNfc(b, 'comprador', { ...CHIP, fotoBase64: 'AAAA', fotoMimeType: 'image/jpeg' });
  b = cambios.registrarDocumento(b, 'dni_comprador', pagina('ana'));
  // The seller's photo has no step in this draft. It is there to show that a change of buyer
  // leaves the other party's documents alone.
  b = cambios.registrarDocumento(b, 'dni_vendedor', pagina('otro'));
  return cambios.guardarTelefonos(b, { comprador: '600' });
}

it('a chip fills the party and leaves its photo out', () => {
  // The person id survives the chip because the numbers match, while name, surnames and number now
  // follow the chip: 'ANA GIL' becomes 'ANA' and 'GIL PAZ'.
  const datos = { personaId: 1, nombre: 'ANA', apellidos: 'GIL PAZ', dni: '1111H', telefono: '600' };
  expect(conAna().comprador).toEqual({ ...datos, datosChip: CHIP });
  expect(paso(conAna())).toBe('resumen');
});

type Cambio = (borrador: BorradorTramite) => BorradorTramite;
const elegir =
  (otra: Partial<EleccionParte>): Cambio =>
  (b) =>
    cambios.elegirParte(b, 'comprador', { ...ANA, ...otra });
const leer =
  (numero: string): Cambio =>
  (b) =>
    cambios.confirmarNfc(b, 'comprador', { ...CHIP, numero });

// The same person id is enough when no number comes with the choice, and a reading counts as the
// same despite a space and a small letter.
it.each<[string, Cambio]>([
  ['chosen again', elegir({})],
  ['chosen again without a number', elegir({ dni: null })],
  ['read again', leer('1111 h')],
])('the same person, %s, keeps what is hers', (_caso, cambio) => {
  const despues = cambio(conAna());
  expect(despues.comprador).toMatchObject({ personaId: 1, telefono: '600', datosChip: { nombre: 'ANA' } });
  expect(despues.documentos).toHaveLength(2);
  expect(despues.estados).toEqual(conAna().estados);
});

// One sign of a different person is enough: another id without a number, or the same id with a
// number that contradicts the chip. Another chip drops the person id too, but its own step stays
// done, because that very reading completes it.
it.each<[string, Cambio, object, string]>([
  ['another person', elegir({ personaId: 2, dni: null }), { personaId: 2, nombre: 'ANA GIL' }, 'pendiente'],
  [
    'a number that is not the chip’s',
    elegir({ dni: '2J' }),
    { personaId: 1, nombre: 'ANA GIL', dni: '2J' },
    'pendiente',
  ],
  [
    'another chip',
    leer('2J'),
    { nombre: 'ANA', apellidos: 'GIL PAZ', dni: '2J', datosChip: { ...CHIP, numero: '2J' } },
    'hecho',
  ],
])('%s inherits nothing', (_caso, cambio, parte, nfc_comprador) => {
  const { comprador, documentos, estados } = cambio(conAna());
  expect(comprador).toEqual(parte);
  expect(documentos.map(({ tipo }) => tipo)).toEqual(['dni_vendedor']);
  expect(estados).toMatchObject({
    nfc_comprador,
    foto_dni_comprador: 'pendiente',
    telefono_comprador: 'pendiente',
  });
});

it('the photo step is there only for a person without a document on file', () => {
  const sinFoto = elegir({ tieneDni: true })(crear());
  expect(sinFoto.orden).not.toContain('foto_dni_comprador');
  expect([sinFoto.estados.foto_dni_comprador, paso(sinFoto)]).toEqual(['saltado', 'parte_vendedor']);
  // Choosing her again without a document on file puts the photo step back in its old place, not
  // at the end.
  const conFoto = elegir({})(sinFoto);
  expect([conFoto.orden, conFoto.estados.foto_dni_comprador]).toEqual([crear().orden, 'pendiente']);
});

/**
 * The starting positions in the table below are indexes into this list: 2 is contrato, and 5 would
 * be the summary.
 */
const PASOS = ['nfc_vendedor', 'datos_vehiculo', 'contrato', 'telefono_comprador', 'telefono_vendedor'];

// Marking a step other than the current one does not move the user. Emptying the only vehicle
// field skips its step, whereas 0 km completes it. The second scan of a contract replaces the
// first and does not advance again. Saving the phones settles both steps at once, so position 3
// leads straight to the summary.
it.each<[string, number, Cambio, object, string]>([
  [
    'a step that is not shown',
    0,
    (b) => cambios.marcar(b, 'contrato', 'saltado'),
    { estados: { contrato: 'saltado' } },
    'nfc_vendedor',
  ],
  ['back from the first', 0, (b) => cambios.mover(b, -1), {}, 'nfc_vendedor'],
  [
    'resuming after a failed chip',
    0,
    (b) => cambios.retomar(cambios.marcar(b, 'nfc_vendedor', 'fallido')),
    {},
    'nfc_vendedor',
  ],
  [
    'an empty vehicle',
    1,
    (b) => cambios.guardarDatosVehiculo({ ...b, marca: 'SEAT' }, { marca: '' }),
    { marca: undefined, estados: { datos_vehiculo: 'saltado' } },
    'contrato',
  ],
  [
    '0 km',
    1,
    (b) => cambios.guardarDatosVehiculo(b, { kilometros: 0 }),
    { estados: { datos_vehiculo: 'hecho' } },
    'contrato',
  ],
  ['no pages', 2, (b) => cambios.registrarDocumento(b, 'contrato', []), { documentos: [] }, 'contrato'],
  [
    'a contract scanned twice',
    2,
    (b) => ['a', 'b'].reduce((uno, uri) => cambios.registrarDocumento(uno, 'contrato', pagina(uri)), b),
    { contratoAccion: 'escaneado', documentos: [{ paginas: pagina('b'), subido: false }] },
    'telefono_comprador',
  ],
  [
    'links',
    2,
    (b) => cambios.elegirFirmaWhatsapp(b, ['vendedor']),
    { contratoAccion: 'firma_whatsapp', firmaRoles: ['vendedor'] },
    'telefono_comprador',
  ],
  [
    'one phone of two',
    3,
    (b) => cambios.guardarTelefonos(b, { comprador: '', vendedor: '6' }),
    { vendedor: { telefono: '6' }, estados: { telefono_comprador: 'saltado', telefono_vendedor: 'hecho' } },
    'resumen',
  ],
])('%s', (_caso, pasoActual, cambio, esperado, siguiente) => {
  // Setting the position directly leaves the earlier steps pending, so a change that advances must
  // look ahead and not return to the first pending step.
  const despues = cambio({ ...crear(PASOS), pasoActual });
  expect(despues).toMatchObject(esperado);
  expect(paso(despues)).toBe(siguiente);
});

/*
 * Checks how a draft comes into being, when it holds something worth keeping, and what of it
 * reaches the platform or is reported as left out. Drafts come from one small builder and are
 * varied by spreading changes over them, so a case names just the fields that matter to it. The
 * rules run for real here, with no store, queue or network behind them.
 */
import type { BorradorTramite, DatosTramite } from '../types';
import { borradorConAvance, claveBorrador, crearBorradorInicial } from './borrador';
import { cuerpoCreacion } from './cuerpos';
import { noGuardado } from './noGuardado';
import { tieneDocumentoIdentidad } from './tieneDocumentoIdentidad';

/**
 * The steps depend on the pending list and NFC alone, so a null procedure id does no harm even
 * where a list is given.
 */
const crear = (pasosPendientes: string[] | null = null, nfcDisponible = true) =>
  crearBorradorInicial({ tramiteId: null, pasosPendientes, nfcDisponible }, 0);

const DIEZ =
  'parte_comprador parte_vendedor foto_dni_comprador foto_dni_vendedor ficha_tecnica permiso_circulacion datos_vehiculo contrato telefono_comprador telefono_vendedor';

// A null list stands for a new capture, where chips are skipped whether or not NFC is there. The
// list ['itp'] names no capture step, so each one counts as done and the order is empty. Order
// comes from the rules and not from the list: contrato, nfc_comprador gives nfc_comprador first.
// Without NFC a pending chip is skipped, but one that is not pending is still done.
it.each([
  [null, true, DIEZ, { nfc_comprador: 'saltado', factura_venta: 'saltado', contrato: 'pendiente' }],
  [null, false, DIEZ, { nfc_vendedor: 'saltado', padron_comprador: 'saltado' }],
  [['itp'], true, '', { contrato: 'hecho', nfc_comprador: 'hecho' }],
  [['contrato', 'nfc_comprador'], true, 'nfc_comprador contrato', { nfc_comprador: 'pendiente' }],
  [['contrato', 'nfc_comprador'], false, 'contrato', { nfc_comprador: 'saltado', nfc_vendedor: 'hecho' }],
])('the steps of a draft for %j, NFC %s', (pendientes, nfc, orden, estados) => {
  const borrador = crear(pendientes, nfc);
  expect(borrador.orden.join(' ')).toBe(orden);
  expect(borrador.estados).toMatchObject(estados);
});

it('procedure 0 is not a new one', () => {
  expect([null, undefined, 0].map(claveBorrador)).toEqual(['nuevo', 'nuevo', 'tramite-0']);
});

// The draft for ['contrato'] has many steps done from the start, yet none of them is in its order,
// so they are no progress. Zero kilometres are, since a number is never empty.
it.each<[Partial<BorradorTramite>, boolean]>([
  [{}, false],
  [{ comprador: { nombre: '' }, notas: '' }, false],
  [crear(['contrato']), false],
  [{ kilometros: 0 }, true],
  [{ vendedor: { personaId: 4 } }, true],
  [{ pasoActual: 1 }, true],
  [{ contratoAccion: 'firma_whatsapp' }, true],
  [{ guardado: { estado: 'borrador', intentos: 1 } }, true],
])('progress %#', (cambios, esperado) => {
  expect(borradorConAvance({ ...crear(), ...cambios })).toBe(esperado);
});

// Splitting ':reverso' gives an empty type, which still pairs with the NIE front; a back of
// another type, or a second front, does not.
it.each([
  ['DNI:anverso DNI:reverso', true],
  ['NIE:anverso :reverso', true],
  ['pasaporte:otro', true],
  ['DNI:anverso permiso_conducir:reverso', false],
  ['DNI:anverso DNI:anverso', false],
])('an identity document among %s: %s', (caras, esperado) => {
  const lista = caras.split(' ').map((cara) => cara.split(':'));
  expect(
    tieneDocumentoIdentidad(lista.map(([documento_tipo, subtipo]) => ({ documento_tipo, subtipo }))),
  ).toBe(esperado);
});

it('a creation carries zeros and the chip, and nothing that is empty', () => {
  // The empty surname, the photo and the seller's four-digit postcode must all be missing from the
  // body below.
  const chip = { tipo: 'DNI', numero: '1R', nombre: 'ANA', apellido1: '', fotoUri: 'foto' } as const;
  const lugar = { direccion: 'ANCHA 8', localidad: 'ROTA', provincia: 'CÁDIZ', codigoPostal: '11520' };
  const datos: DatosTramite = {
    comprador: {
      personaId: 4,
      telefono: '',
      datosChip: { ...chip, ...lugar, fechaNacimiento: '1990-01-02' },
    },
    vendedor: { dni: '1R', datosChip: { ...chip, codigoPostal: '1152' } },
    matricula: '',
    kilometros: 0,
    precio: 0,
  };
  const suyo = { nacimiento: '1990-01-02', domicilio: 'ANCHA 8', municipio: 'ROTA', provincia: 'CÁDIZ' };
  // The strict comparison also fails on a key that is present but undefined, such as an emptied
  // matricula.
  expect(cuerpoCreacion(datos, false)).toStrictEqual({
    comprador: { persona_id: 4, datos_chip: { nif: '1R', nombre: 'ANA', ...suyo, cp: '11520' } },
    vendedor: { dni: '1R', datos_chip: { nif: '1R', nombre: 'ANA' } },
    kilometros: 0,
    precio: 0,
  });
});

const ANA = { nombre: 'ANA', apellidos: 'GIL', dni: '1R', telefono: '600' };

// The third column is what was sent before, null if nothing was. The copy of ANA shows that
// parties are compared by content and not by reference. A field that was sent and is now empty is
// listed with a dash.
it.each<[string, Partial<DatosTramite>, Partial<DatosTramite> | null, string[]]>([
  ['nothing entered', { comprador: { telefono: '' }, notas: ' ' }, null, []],
  ['all sent', { comprador: ANA, precio: 1 }, { comprador: { ...ANA }, precio: 1 }, []],
  [
    'never sent',
    { kilometros: 0, precio: 3500.5, vendedor: ANA },
    null,
    ['Kilómetros: 0', 'Importe de la compraventa (€): 3500,50', 'Vendedor: ANA GIL · 1R · 600'],
  ],
  ['changed or emptied', { notas: 'Urge' }, { matricula: '1', notas: 'U' }, ['Matrícula: —', 'Notas: Urge']],
])('what counts as not sent: %s', (_caso, datos, mandado, lineas) => {
  const enviado = mandado ? { comprador: {}, vendedor: {}, ...mandado } : undefined;
  const falta = noGuardado({ ...crear(), ...datos, guardado: { estado: 'guardando', intentos: 0, enviado } });
  expect(falta.map(({ etiqueta, valor }) => `${etiqueta}: ${valor}`)).toEqual(lineas);
});

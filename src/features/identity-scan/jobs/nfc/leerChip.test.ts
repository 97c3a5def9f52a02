/*
 * Runs `leerChip` from end to end against a simulated phone and card, with the platform's
 * transport and the file store mocked. `device` is the state that the phone looks at, so a test
 * changes the card by assigning to it, even in the middle of a read. Each test gets a new phone
 * and empty records: `log` collects the log lines, and `pasos` the steps together with the moment
 * the card is let go.
 */
import { hexToBytes as hex } from '@noble/hashes/utils.js';
import { configure, waitFor } from '@testing-library/react-native';

import { send } from '@/shared/api/transport';
import { files } from '@/shared/native-safe/files';
import { type CardOnPhone, Phone, type PhoneState } from '@/shared/native-safe/nfc-manager/phone.e2e';

import { leerChip } from './leerChip';

// Only what never comes runs out of time, however busy the machine.
configure({ asyncUtilTimeout: 20_000 });

const device: PhoneState = { supported: true, enabled: true, card: null, latency: 0 };

let mockPhone: Phone;
// The getter looks the phone up on each access, so every test meets the one that `beforeEach` has
// just made. Jest lifts this call above the imports and lets the factory use an outer variable
// only when its name begins with "mock".
jest.mock('@/shared/native-safe/nfc-manager', () => ({
  get nfcManager() {
    return mockPhone;
  },
}));
jest.mock('@/shared/native-safe/random', () => jest.requireActual('@/shared/native-safe/random/index.web'));
jest.mock('@/shared/native-safe/files', () => ({ files: { writeBase64: jest.fn() } }));
jest.mock('@/shared/api/transport');

const base64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64');
/**
 * Begins with ffd8ff and ends with its only ffd9, so the parser gives back these very bytes and
 * the base64 can be compared as it is.
 */
const JPEG = base64(hex('ffd8ffe000104a464946ffd9'));
/**
 * Bytes 3 to 5 are 0c 6a 50, by which `guardarFotoChip` tells a picture that needs converting.
 */
const JPEG_2000 = base64(hex('0000000c6a5020200d0a870a'));

const CARD: CardOnPhone = {
  can: '123456',
  mrz: 'IDESPABC123456712345678Z<<<<<<9002153F2908152ESP<<<<<<<<<<<4MARTIN<SANZ<<ELENA<ROSA<<<<<<<',
  photo: JPEG,
  address: 'C/ MAYOR 1<MÓSTOLES<MADRID',
};

let log: string[];
let pasos: string[];

beforeEach(() => {
  mockPhone = new Phone(() => device, 20);
  [log, pasos] = [[], []];
  jest.mocked(files.writeBase64).mockImplementation(async (_, name) => `file:///cache/${name}`);
  jest.mocked(send).mockReset();
});

/**
 * Puts the card on the phone and starts a read at once. The release of the card goes into the same
 * list as the steps, so that a test can check their order.
 */
function leer(
  card: Partial<CardOnPhone> = {},
  { can = '123456', signal = new AbortController().signal } = {},
) {
  device.card = { ...CARD, ...card };
  const seguimiento = {
    log: (line: string) => log.push(line),
    paso: (paso: string) => pasos.push(paso),
    soltada: () => pasos.push('(soltada)'),
  };
  return leerChip(can, seguimiento, signal);
}

it('reads person, photo and address', async () => {
  await expect(leer()).resolves.toEqual({
    tipo: 'DNI',
    numero: '12345678Z',
    nombre: 'ELENA ROSA',
    apellido1: 'MARTIN',
    apellido2: 'SANZ',
    sexo: 'F',
    nacionalidad: 'ESP',
    fechaNacimiento: '1990-02-15',
    fechaCaducidad: '2029-08-15',
    direccion: 'C/ MAYOR 1',
    localidad: 'MÓSTOLES',
    provincia: 'MADRID',
    fotoBase64: JPEG,
    fotoMimeType: 'image/jpeg',
    fotoUri: expect.stringMatching(/^file:\/\/\/cache\/dni_photo_\d+\.jpg$/),
  });
  // 123456 is the access number and also the start of the document number, so one pattern keeps
  // both out of the log.
  expect(log.join('\n')).not.toMatch(/123456|MARTIN|MAYOR/);
});

it('lets the card go before the platform converts its photo', async () => {
  const end = jest.spyOn(mockPhone, 'cancelTechnologyRequest');
  jest.mocked(send).mockImplementation(async () => {
    // Should this fail, `convertir` would take it for a failed conversion and keep the JPEG 2000,
    // and the expectation on the result below would fail in turn.
    expect(end).toHaveBeenCalled();
    return { status: 200, headers: {}, data: { base64: JPEG } };
  });
  await expect(leer({ photo: JPEG_2000 })).resolves.toMatchObject({
    fotoBase64: JPEG,
    fotoMimeType: 'image/jpeg',
  });
  expect(jest.mocked(send).mock.calls).toMatchObject([
    [
      {
        url: expect.stringMatching(/image\/convert$/),
        body: JSON.stringify({ base64: JPEG_2000, fromFormat: 'jp2' }),
      },
    ],
  ]);
  expect(pasos.slice(-3)).toEqual(['Leyendo domicilio...', '(soltada)', 'Preparando la foto...']);
});

it('keeps a photo that could not be converted', async () => {
  jest.mocked(send).mockRejectedValue(new Error('No answer from the platform'));
  await expect(leer({ photo: JPEG_2000 })).resolves.toMatchObject({
    fotoBase64: JPEG_2000,
    fotoMimeType: 'image/jp2',
    fotoUri: expect.stringMatching(/\.jp2$/),
  });
});

// Photo and address are optional: a failure becomes a log line and the read goes on. The second
// picture has 3 + 21,000 + 2 = 21,005 bytes, above the 20,000 that `leerCara` allows, so only the
// first answer of 223 bytes is held and the photo is refused as incomplete.
it.each<[string, Partial<CardOnPhone>, string]>([
  ['is refused', { refused: { 2: '6982' } }, 'Foto no disponible: SM EF.DG2 (header) failed: SW=6982'],
  [
    'is larger than what is read of it',
    { photo: base64(hex(`ffd8ff${'00'.repeat(21_000)}ffd9`)) },
    'Foto no disponible: EF.DG2 is larger than the 223 bytes read',
  ],
])('goes on without a photo that %s', async (_, card, line) => {
  const documento = await leer(card);
  expect(documento).toMatchObject({ numero: '12345678Z', provincia: 'MADRID' });
  expect(documento).not.toHaveProperty('fotoBase64');
  expect(log).toContain(line);
});

// None of these steps is optional, so each failure rejects the whole read. The changed answer hits
// DG1, which is read outside `opcional`.
it.each<[string, Partial<CardOnPhone>, string, string]>([
  ['a wrong access number', {}, '654321', 'GA Step 4 failed: SW=6300'],
  ['no access number', {}, '', 'Se necesita el codigo CAN para leer el DNI'],
  ['a card that is taken away', { liftedAfter: 4 }, '123456', 'Se ha perdido el contacto con el DNI.'],
  ['a changed answer', { corrupted: 2 }, '123456', 'SM EF.DG1 (header) failed: wrong MAC in the answer'],
])('fails with %s', async (_, card, can, message) => {
  await expect(leer(card, { can })).rejects.toThrow(message);
});

it('begins the next read only when the phone has ended the last one', async () => {
  const [request, end] = [
    jest.spyOn(mockPhone, 'requestIsoDep'),
    jest.spyOn(mockPhone, 'cancelTechnologyRequest'),
  ];
  await expect(leer({}, { can: '654321' })).rejects.toThrow();
  const retry = leer();
  // `leer` has just put a card on the phone. It is taken off again so that the second request
  // finds none until `discover` is called.
  device.card = null;
  await end.mock.results[0]!.value;
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  device.card = CARD;
  mockPhone.discover();
  await expect(retry).resolves.toMatchObject({ numero: '12345678Z' });
});

it.each([
  ['while the phone gets ready', 0],
  ['while it waits for its card', 20],
])('gives nothing and asks for no other card once it was cancelled %s', async (_, after) => {
  const cancelled = new AbortController();
  // The first request takes the card off, plans the cancellation and then goes on as usual. The
  // spy sits on the instance, so the real method has to be called through the prototype.
  const request = jest.spyOn(mockPhone, 'requestIsoDep').mockImplementationOnce(() => {
    device.card = null;
    setTimeout(() => cancelled.abort(), after);
    return Phone.prototype.requestIsoDep.call(mockPhone);
  });
  // Both reads share one signal. The second must be rejected as well, without a request of its
  // own, which the count below proves.
  const reads = [1, 2].map(() => leer({}, { signal: cancelled.signal }));
  for (const read of reads) await expect(read).rejects.toThrow('Lectura cancelada.');
  expect(request).toHaveBeenCalledTimes(1);
});

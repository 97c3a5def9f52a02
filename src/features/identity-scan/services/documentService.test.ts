/*
 * Checks how the service turns loose or broken server answers into its own types. The transport is
 * mocked, so `answers` decides what the server says and the rest of the path, schemas included,
 * runs for real.
 */
import { send } from '@/shared/api/transport';

import { fetchIdentidades, submitIdentidad, verifyMidniQr } from './documentService';

jest.mock('@/shared/api/transport');

const answers = (data: unknown) => jest.mocked(send).mockResolvedValue({ status: 200, headers: {}, data });

it('lists identities of which little more than the id is known', async () => {
  // The text id '1' becomes a number, the zero date becomes null and the row without an id is
  // dropped. No total is given, so it is counted: offset 0 + 2 rows kept = 2.
  answers({
    identidades: [{ id: '1', origen: null, created_at: null }, { id: 2, created_at: '0000-00-00' }, {}],
  });
  expect(await fetchIdentidades()).toMatchObject({
    total: 2,
    identidades: [
      { id: 1, origen: null, created_at: null },
      { id: 2, created_at: null },
    ],
  });
});

// A status of 200 is not enough: a body that is no object reads as an empty record, whose
// `success` is false.
it.each([
  [null, false],
  ['<html>', false],
  [{ success: 1, vinculaciones: { trabajador_ids: null } }, true],
])('takes the answer %j for stored: %s', async (body, success) => {
  answers(body);
  const leido = { tipo: 'DNI', numero: '12345678Z', nombre: '', apellido1: '' } as const;
  expect(await submitIdentidad(leido, 'manual')).toMatchObject({ success });
});

// The number ' - ' normalizes to nothing, so neither a name nor `verificado: true` saves the
// document.
it.each([{}, { numero: ' - ', nombre: 'ANA' }])(
  'stops the QR reader at the document %j',
  async (documento) => {
    answers({ documento, verificado: true });
    expect(await verifyMidniQr('')).toMatchObject({
      success: false,
      motivo: 'sin_numero',
      error: 'QR no válido',
    });
  },
);

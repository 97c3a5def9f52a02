/*
 * Checks the token header that goes out with a request for the day, and how a sparse answer is
 * read. The transport is mocked, so the tests see the headers it was handed and decide what comes
 * back. Saving and clearing the token go through the real functions, in the order in which the
 * calls depend on them.
 */
import { send } from '@/shared/api/transport';

import { fetchJornada } from './kiosko';
import { clearKioskoToken, saveKioskoToken } from './tokenKiosko';

jest.mock('@/shared/api/transport');
const responder = (data: unknown) => jest.mocked(send).mockResolvedValue({ status: 200, headers: {}, data });

it('shows the token of the moment, or the one that is being tried, and nothing else', async () => {
  responder({ fecha: '2026-03-10' });
  await saveKioskoToken('guardado');
  // The three calls differ by the token alone: the saved one, the one passed in, which takes
  // precedence, and none once it is cleared.
  await fetchJornada();
  await fetchJornada('candidato');
  await clearKioskoToken();
  await fetchJornada();
  const JSON = { 'Content-Type': 'application/json' };
  expect(jest.mocked(send).mock.calls.map(([{ headers }]) => headers)).toEqual([
    { ...JSON, 'x-kiosko-token': 'guardado' },
    { ...JSON, 'x-kiosko-token': 'candidato' },
    JSON,
  ]);
});

it('reads a day that holds only what it must, and lets a row without a person sign', async () => {
  // Without personaId, and with the id as text, which must come out as the number 7. The consent
  // value is not a known one and ends up empty.
  const fila = {
    inscripcionId: '7',
    consentimiento: 'pendiente',
    fichajes: [{ tipo: 'entrada', hora: '2026-03-10T08:05:00Z' }],
  };
  // "FACIAL" in capitals is not "facial", so the mode falls to "firma". The mark has no horaLocal:
  // 08:05 UTC in March becomes 09:05.
  responder({
    fecha: '2026-03-10',
    modo: 'FACIAL',
    dispositivo: null,
    jornadas: [{ cursoId: 1, alumnos: [fila] }],
  });
  expect(await fetchJornada()).toMatchObject({
    modo: 'firma',
    textoConsentimiento: null,
    jornadas: [
      {
        alumnos: [
          { inscripcionId: 7, consentimiento: '', fotoReferenciaUrl: '', fichajes: [{ horaLocal: '09:05' }] },
        ],
      },
    ],
  });
});

/*
 * Follows one save across three openings of the same capture hook, with the creation call held
 * open by hand. The store and the save queue live outside the hook, so the first opening can
 * unmount while its save goes on and the second can pick it up. The native modules and the
 * platform calls are replaced by stubs.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { crearTramite } from '../services/tramites';
import { useTramiteCapturaStore } from '../store';
import { useCapturaTramite } from './useCapturaTramite';

jest.mock('@/features/identity-scan', () => ({ nfcSoportado: async () => false }));
jest.mock('@/shared/native-safe/network', () => ({
  network: { current: async () => ({ connected: true }), watch: () => () => {} },
}));
jest.mock('@/shared/storage/secureMmkv', () => ({
  secureQueue: { getItem: async () => null, setItem: async () => {} },
}));
jest.mock('../services/tramites', () => ({
  crearTramite: jest.fn(),
  fetchTramiteDetalle: async () => ({ pasos_pendientes: [] }),
}));

async function abrir() {
  const captura = renderHook(() => useCapturaTramite());
  await waitFor(() => expect(captura.result.current.listo).toBe(true));
  return captura;
}

it('a capture reopened during its save shows that save and its result, and a later one neither', async () => {
  jest.useFakeTimers();
  useAuthStore.setState({ user: { id: 1, email: 'yo@kovri.test' } });
  let responder = (_creado: never) => {};
  jest.mocked(crearTramite).mockReturnValue(new Promise((resolve) => (responder = resolve)));
  const primera = await abrir();
  // `void` drops the save's promise: waiting for it here would hang, because `responder` is called
  // only further down.
  await act(async () => void primera.result.current.guardar());
  primera.unmount();

  const segunda = await abrir();
  // Discarding while the save runs must leave the draft in place, still as "guardando".
  await act(async () => segunda.result.current.descartarBorrador());
  expect(segunda.result.current).toMatchObject({
    pasoActualId: 'resumen',
    borrador: { guardado: { estado: 'guardando' } },
  });
  await act(async () => responder({ tramite_id: 9 } as never));
  await waitFor(() => expect(segunda.result.current.resultado?.tramiteId).toBe(9));
  expect(useTramiteCapturaStore.getState().borradores).toEqual({});
  segunda.unmount();

  // The result went to the second opening, so a third starts a new draft at its first step.
  expect((await abrir()).result.current).toMatchObject({ resultado: null, pasoActualId: 'parte_comprador' });
  expect(crearTramite).toHaveBeenCalledTimes(1);
});

/*
 * Takes a good position first, then breaks one step of the next request and checks three things:
 * the call answers null, the former coordinates stay in the state, and the error is the row's own
 * text.
 */
import { act, renderHook } from '@testing-library/react-native';

import { location } from '@/shared/native-safe/location';

import { useGeoLocation } from './useGeoLocation';

jest.mock('@/shared/native-safe/location', () => ({
  location: { available: true, ask: jest.fn(), current: jest.fn() },
}));
jest.useFakeTimers();

const { ask, current } = jest.mocked(location);
const position = { latitude: 40.3, longitude: -3.7, accuracy: 5, timestamp: 0 };

it.each([
  ['Permiso de ubicacion denegado', () => ask.mockResolvedValue(false)],
  ['GPS timeout', () => current.mockReturnValue(new Promise(() => {}))],
  ['No se pudo obtener la ubicacion', () => current.mockResolvedValue({ status: 'failed', message: '' })],
  ['Error GPS', () => current.mockRejectedValue(new Error('broken'))],
])('gives no position within ten seconds, and not the former one: %s', async (error, estropear) => {
  // Mock answers outlast a row, so what the last row broke is put right before the first request.
  ask.mockResolvedValue(true);
  current.mockResolvedValue({ status: 'done', position });
  const { result } = renderHook(useGeoLocation);
  await act(result.current.requestLocation);

  estropear();
  await act(async () => {
    const pedida = result.current.requestLocation();
    // The clock has to move before the call is awaited: in the timeout row nothing else ends it.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await pedida).toBeNull();
  });
  expect(result.current).toMatchObject({ coords: { lat: 40.3, lng: -3.7 }, isLoading: false, error });
});

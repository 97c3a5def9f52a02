/*
 * Answers the location contract with the browser's geolocation. Permission is read through the
 * Permissions API, while asking means requesting a position and looking only at whether it was
 * refused. Background tracking is declared unavailable, and its calls do nothing.
 */
import { failed } from '../failed';
import type { BackgroundLocation, Location, Position } from './types';

export type { Position } from './types';

const positionOf = ({ coords, timestamp }: GeolocationPosition): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy,
  timestamp,
});

const locate = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, options),
  );

export const location: Location = {
  available: 'geolocation' in navigator,
  async allowed() {
    try {
      return (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted';
    } catch {
      // A browser that cannot be queried for this permission counts as not allowed.
      return false;
    }
  },
  // A browser asks only when a position is wanted. Not finding one is no refusal.
  ask: async () =>
    location.available &&
    locate({ maximumAge: Infinity, timeout: 0 }).then(
      () => true,
      (error: GeolocationPositionError) => error.code !== error.PERMISSION_DENIED,
    ),
  async current(accuracy) {
    if (!location.available) return { status: 'unavailable' };
    if (!(await location.allowed())) return { status: 'denied' };
    return locate({ enableHighAccuracy: accuracy === 'high' }).then(
      (found) => ({ status: 'done', position: positionOf(found) }),
      (error: GeolocationPositionError) => failed(error.message),
    );
  },
  async watch({ intervalMs }, listener) {
    let last = -Infinity;
    const id = navigator.geolocation.watchPosition((found) => {
      // The browser takes no interval, so positions that come too early are dropped here. With
      // 5000 ms, after one told at 10000, one at 14000 is skipped and one at 15000 goes through.
      if (found.timestamp - last < intervalMs) return;
      last = found.timestamp;
      listener(positionOf(found));
    });
    return () => navigator.geolocation.clearWatch(id);
  },
};

export const backgroundLocation: BackgroundLocation = {
  available: false,
  define: () => {},
  ask: async () => false,
  start: async () => false,
  running: async () => false,
  stop: async () => {},
};

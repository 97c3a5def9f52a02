/*
 * Gives positions from expo-location, in front and in the background, in the app's own shape.
 * Permission questions run through one gate that says no in an edition without location, before
 * the library is asked. A single fix checks the permission first and turns errors into a result,
 * while a watch lets them reject. A background task is defined apart from its start, and its
 * positions reach the handler in batches.
 */
import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasStartedLocationUpdatesAsync,
  LocationAccuracy,
  type LocationObject,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
  watchPositionAsync,
} from 'expo-location';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';

import { appConfig } from '../app-config';
import { failed } from '../failed';
import type { BackgroundLocation, Location, Pace, Position } from './types';

export type { Position } from './types';

const positionOf = ({ coords, timestamp }: LocationObject): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy ?? null,
  timestamp: timestamp ?? null,
});

const optionsOf = ({ intervalMs, distanceM }: Pace) => ({
  accuracy: LocationAccuracy.Balanced,
  timeInterval: intervalMs,
  distanceInterval: distanceM,
});

/** A link can open a screen of another edition. An iPhone ends an app without a usage text that so much as looks. */
const available = appConfig.extra.asksForLocation === true;

/**
 * Takes the question as a function, so that nothing native is called while `available` is false. A
 * question that rejects counts as not granted.
 */
const isGranted = async (permission: () => Promise<{ granted: boolean }>) =>
  available &&
  permission().then(
    ({ granted }) => granted,
    () => false,
  );

/**
 * Without a time limit: it waits for as long as the app stays behind, and drops its listener at
 * the first change to active.
 */
const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const change = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      change.remove();
      resolve();
    });
  });

export const location: Location = {
  available,
  allowed: () => isGranted(getForegroundPermissionsAsync),
  // Android pauses the app for a moment at every request, also when it has nothing to ask.
  ask: async () => (await location.allowed()) || isGranted(requestForegroundPermissionsAsync),
  async current(accuracy = 'balanced') {
    if (!(await location.allowed())) return { status: 'denied' };
    try {
      const found = await getCurrentPositionAsync({
        accuracy: accuracy === 'high' ? LocationAccuracy.High : LocationAccuracy.Balanced,
        mayShowUserSettingsDialog: false,
      });
      return { status: 'done', position: positionOf(found) };
    } catch (error) {
      return failed(error);
    }
  },
  async watch(pace, listener) {
    const watch = await watchPositionAsync(optionsOf(pace), (found) => listener(positionOf(found)));
    return () => watch.remove();
  },
};

export const backgroundLocation: BackgroundLocation = {
  available,
  define(task, handler) {
    // An error or an empty batch is dropped. The await keeps the task open until the handler has
    // finished with the whole batch.
    defineTask<{ locations?: LocationObject[] } | null>(task, async ({ data, error }) => {
      if (!error && data?.locations?.length) await handler(data.locations.map(positionOf));
    });
  },
  ask: () => isGranted(requestBackgroundPermissionsAsync),
  async start(task, pace, notice) {
    // Android starts such a service only for the app in front, and its permission screen answers before it has left.
    if (Platform.OS === 'android') await inFront();
    try {
      await startLocationUpdatesAsync(task, {
        ...optionsOf(pace),
        pausesUpdatesAutomatically: false,
        showsBackgroundLocationIndicator: true,
        foregroundService: {
          notificationTitle: notice.title,
          notificationBody: notice.text,
          notificationColor: notice.color,
          killServiceOnDestroy: false,
        },
      });
      return true;
    } catch (error) {
      // The caller learns only that the task did not start; the message goes no further.
      failed(error);
      return false;
    }
  },
  running: (task) => hasStartedLocationUpdatesAsync(task).catch(() => false),
  async stop(task) {
    // A rejected question already reads as false and a rejected stop is caught here, so the caller
    // gets no rejection.
    if (await backgroundLocation.running(task)) await stopLocationUpdatesAsync(task).catch(failed);
  },
};

import { standIn } from '../standIn.e2e';
import type { BackgroundLocation, Location, Position } from './types';

export type { Position } from './types';

const device = standIn('location', {
  permission: 'undecided' as 'granted' | 'denied' | 'undecided',
  /** What the person says when asked. */
  grants: true,
  /** The phone has a background task, and its owner allows it. */
  background: false,
  /** Where the phone is. Each new one is told to whoever watches; without one a fix keeps waiting for it. */
  position: null as { latitude: number; longitude: number; accuracy?: number } | null,
});

let agreed = false;
const allowed = () =>
  device.state.permission === 'granted' || (device.state.permission === 'undecided' && agreed);

const now = (): Position => ({ accuracy: null, timestamp: Date.now(), ...device.state.position! });

function follow(listener: (position: Position) => void) {
  let last = device.state.position;
  return device.listen(({ position }) => {
    if (position && position !== last) listener(now());
    last = position;
  });
}

export const location: Location = {
  available: true,
  allowed: async () => allowed(),
  async ask() {
    agreed ||= device.state.permission === 'undecided' && device.state.grants;
    return allowed();
  },
  async current() {
    if (!allowed()) return { status: 'denied' };
    if (device.state.position) return { status: 'done', position: now() };
    return new Promise((resolve) => {
      const stop = follow((position) => {
        stop();
        resolve({ status: 'done', position });
      });
    });
  },
  watch: async (_pace, listener) => follow(listener),
};

// As on a phone, a task goes on after the page was loaded again.
const running = (task: string) => sessionStorage.getItem(task) !== null;

export const backgroundLocation: BackgroundLocation = {
  available: device.state.background,
  define: (task, handler) => void follow((position) => void (running(task) && handler([position]))),
  ask: async () => device.state.background,
  async start(task) {
    sessionStorage.setItem(task, 'running');
    return true;
  },
  running: async (task) => running(task),
  stop: async (task) => sessionStorage.removeItem(task),
};

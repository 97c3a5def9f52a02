/**
 * A device service that a browser journey steers. The journey sets the first state before the page starts, in
 * `__KOVRI_DEVICE__[service]`, and changes it later by sending the page a "kovri-device" event.
 */
interface StandIn<T extends object> {
  readonly state: T;
  /** Tells the listener about each change until the returned function is called. */
  listen(listener: (state: T) => void): () => void;
}

interface DeviceEvent {
  service: string;
  state: object;
}

export function standIn<T extends object>(service: string, initial: T): StandIn<T> {
  const first = (globalThis as { __KOVRI_DEVICE__?: Record<string, object> }).__KOVRI_DEVICE__?.[service];
  const listeners = new Set<(state: T) => void>();
  const device = {
    state: { ...initial, ...first } as T,
    listen(listener: (state: T) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  window.addEventListener('kovri-device', (event) => {
    const change = (event as CustomEvent<DeviceEvent>).detail;
    if (change.service !== service) return;
    device.state = { ...device.state, ...change.state };
    listeners.forEach((listener) => listener(device.state));
  });
  return device;
}

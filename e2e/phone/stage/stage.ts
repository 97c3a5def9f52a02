import type { Device } from './Device';
import type { Os } from './offered';
import type { Timers } from './Timers';

/** What the stand-ins for the phone's modules share. */
export interface Stage {
  os: Os;
  /** The globals of the script. */
  world: Record<string, any>;
  device: Device;
  timers: Timers;
  /** Sends one of React Native's device events. */
  tell(event: string, body: unknown): void;
  /** Something that no phone may see: the run fails with it. */
  fail(what: string): void;
  /** Shows one of the phone's own dialogs; `act` gets the index of the button that was tapped. */
  ask(texts: (string | undefined)[], buttons: (string | undefined)[], act: (index: number) => void): void;
  taskDone(eventId: string): void;
  /** The address of a new photo, from camera, gallery or scanner. */
  takePhoto(): string;
}

export interface Position {
  latitude: number;
  longitude: number;
  /** In metres. */
  accuracy: number | null;
  /** When it was taken, in ms since the epoch. */
  timestamp: number | null;
}

export type Fix =
  | { status: 'done'; position: Position }
  | { status: 'denied' }
  | { status: 'unavailable' }
  | { status: 'failed'; message: string };

export type Accuracy = 'balanced' | 'high';

/** The least time and way between two positions. An iPhone and a browser go by what they can of it. */
export interface Pace {
  intervalMs: number;
  distanceM: number;
}

/** What Android shows for as long as a task runs. */
interface Notice {
  title: string;
  text: string;
  color: string;
}

export interface Location {
  available: boolean;
  /** Whether the app may know the position while it is in front. Nobody is asked. */
  allowed(): Promise<boolean>;
  /** The same, and whoever has not decided is asked. */
  ask(): Promise<boolean>;
  /** One fresh position. It never opens a dialog, and may take long: whoever cannot wait keeps the time. */
  current(accuracy?: Accuracy): Promise<Fix>;
  /** Tells positions while the app is in front, until the returned function is called. Rejects when it cannot. */
  watch(pace: Pace, listener: (position: Position) => void): Promise<() => void>;
}

/** Positions with the screen locked. The phone may start the app's scripts, without any screen, to hand them over. */
export interface BackgroundLocation {
  available: boolean;
  /** To be called while the scripts load: the phone ends a task that it finds undefined. It waits for the handler. */
  define(task: string, handler: (positions: Position[]) => Promise<void>): void;
  /** Whether the app may know the position at all times; whoever has not decided is asked. */
  ask(): Promise<boolean>;
  /** Whether it has started. It outlives the app's screens, and the app itself. One that runs is renewed. */
  start(task: string, pace: Pace, notice: Notice): Promise<boolean>;
  running(task: string): Promise<boolean>;
  /** Stops it if it runs. Never rejects. */
  stop(task: string): Promise<void>;
}

/** The script bundle that runs now, as the update service knows it. */
export interface RunningBundle {
  runtimeVersion: string | null;
  /** The bundle came inside the package and not over the air. */
  isEmbeddedLaunch: boolean;
  updateId: string | null;
  createdAt: Date | null;
  channel: string | null;
}

/** Newer script bundles over the air. Every operation rejects when the service does not answer. */
export interface Updates {
  /** Whether this installation looks for updates at all. */
  enabled: boolean;
  /** Gives whether there is a newer bundle, or the one that runs was withdrawn. */
  check(): Promise<boolean>;
  download(): Promise<void>;
  /** Restarts the app with what was downloaded. */
  reload(): Promise<void>;
  /** For a component: the id of the downloaded bundle that waits for the next restart. */
  usePending(): string | null;
}

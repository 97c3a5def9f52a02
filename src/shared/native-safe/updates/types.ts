/** The script bundle that runs now, as the update service knows it. */
export interface RunningBundle {
  runtimeVersion: string | null;
  /** Null for the bundle inside the package. */
  updateId: string | null;
}

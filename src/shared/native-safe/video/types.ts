export interface VideoProps {
  /** An address, or what `require` gives for a clip of the app's own. */
  source: string | number;
  /** A moving picture: silent, without an end, and without anything to press. */
  picture?: boolean;
  /** Stops it where it is. It does not go on by itself afterwards. */
  stopped?: boolean;
}

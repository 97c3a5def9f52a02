/** A device without a vibrator stays still; an iPhone has one length for all. */
export type Vibrate = (ms: number) => void;

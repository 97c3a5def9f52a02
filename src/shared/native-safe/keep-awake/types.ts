/** Keeps the display on for as long as the caller is drawn. A device that cannot, or will not, sleeps as always. */
export type UseKeepAwake = () => void;

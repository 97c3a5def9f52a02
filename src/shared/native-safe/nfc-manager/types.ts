/**
 * Cards of ISO 14443-4 held to the phone. What goes wrong rejects with the phone's own message, which may be empty.
 * There is one session at a time: ending it takes the phone up to a second, and a request made meanwhile is lost.
 */
export interface NfcManager {
  /** Whether the device has NFC at all. */
  isSupported(): Promise<boolean>;
  /** Whether it is switched on. */
  isEnabled(): Promise<boolean>;
  /** Opens the system's NFC settings; false where they cannot be opened. */
  goToNfcSetting(): Promise<boolean>;
  start(): Promise<void>;
  /** Waits until a card is held to the phone and connected. */
  requestIsoDep(): Promise<void>;
  /** Whether a card is connected. */
  hasTag(): Promise<boolean>;
  /** The longest that one command may take, in milliseconds. */
  setTimeout(milliseconds: number): Promise<void>;
  /** Sends a command; the answer ends with its two status bytes. */
  transceive(command: number[]): Promise<number[]>;
  /** Ends the session: a pending request fails, a connected card is let go. */
  cancelTechnologyRequest(): Promise<void>;
}

export type BiometricKind = 'facial' | 'fingerprint';

interface BiometricPrompt {
  text: string;
  cancel: string;
  /** Names the way out to the device's PIN, pattern or password. */
  fallback: string;
}

export interface Biometrics {
  /** Whether the device has the hardware and somebody has enrolled, and what it recognises people by. */
  check(): Promise<{ available: boolean; kinds: BiometricKind[] }>;
  /** Gives whether the person identified themselves. */
  authenticate(prompt: BiometricPrompt): Promise<boolean>;
}

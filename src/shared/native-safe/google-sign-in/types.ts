export interface GoogleUser {
  /** Proves to the platform who signed in; an account may come without one. */
  idToken: string | null;
  email: string;
}

export type GoogleResult =
  | { status: 'done'; user: GoogleUser }
  | { status: 'cancelled' }
  /** Another sign-in is still open. */
  | { status: 'busy' }
  /** The device lacks Google's services, or has them too old. */
  | { status: 'unavailable' }
  | { status: 'failed'; message: string };

export interface GoogleSignIn {
  /** Lets the system offer an update of its Google services, and gives whether they can be used. */
  isAvailable(): Promise<boolean>;
  /** Always shows the choice of accounts. Never rejects. */
  signIn(): Promise<GoogleResult>;
}

/** One kind of message as the phone's own settings list it. Only Android knows them. */
export interface Channel {
  id: string;
  name: string;
  importance: 'max' | 'default';
  /** "default", or a sound file of the app. */
  sound: string | null;
  vibration: number[] | null;
}

interface Presentation {
  sound: boolean;
  badge: boolean;
}

/** A message that the person tapped. Android may hand over each of its fields as a text. */
export interface Tap {
  id: string;
  data: Record<string, unknown>;
}

/** Every operation rejects when the phone cannot do it. */
export interface PushMessages {
  /** Whether messages may be shown; whoever has not been asked is asked. */
  allowed(): Promise<boolean>;
  /** How the permission stands, without asking anybody. Once the system may not ask, only its settings change it. */
  permission(): Promise<{ allowed: boolean; canAskAgain: boolean }>;
  /** The device's own push token. */
  deviceToken(): Promise<string>;
  /** The token that the push service gives the app's project for this device. */
  projectToken(projectId: string): Promise<string>;
  /** No message reaches the device under its present token any more. Android needs the network for it. */
  giveUpToken(): Promise<void>;
  createChannel(channel: Channel): Promise<void>;
  deleteChannel(id: string): Promise<void>;
  /** How a message is shown that arrives while the app is in front. */
  onArrival(present: (data: Record<string, unknown>) => Presentation): void;
  /** Tells of the last tapped message, which may have started the app, and of each later one, until told to stop. */
  onTap(listener: (tap: Tap) => void): () => void;
  /** The phone forgets the last tapped message. */
  clearTap(): void;
}

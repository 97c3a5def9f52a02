export interface NetworkState {
  connected: boolean;
  /** Whether the internet answers; null while the phone has not found out. */
  reachable: boolean | null;
  /** "wifi", "cellular", "none", "unknown" and others. */
  type: string;
}

export interface Network {
  current(): Promise<NetworkState>;
  /** Tells each change until the returned function is called. */
  watch(listener: (state: NetworkState) => void): () => void;
}

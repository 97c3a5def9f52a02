export interface SecureOptions {
  /** The device's owner must identify themselves to write the entry, and again to read it. */
  ownerOnly?: boolean;
}

/** Small secrets, kept by the phone's own key store. Every operation fails when the phone refuses it. */
export interface SecureStore {
  read(key: string, options?: SecureOptions): Promise<string | null>;
  write(key: string, text: string, options?: SecureOptions): Promise<void>;
  remove(key: string): Promise<void>;
}

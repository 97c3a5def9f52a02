export interface SecureOptions {
  /** The device's owner must identify themselves before the entry can be read; the text is what the phone says then. */
  ownerOnly?: string;
}

/** Small secrets, kept by the phone's own key store. Every operation fails when the phone refuses it. */
export interface SecureStore {
  read(key: string, options?: SecureOptions): Promise<string | null>;
  write(key: string, text: string, options?: SecureOptions): Promise<void>;
  remove(key: string): Promise<void>;
}

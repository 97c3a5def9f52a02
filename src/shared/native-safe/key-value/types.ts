/** A named set of texts on the device, apart from every other. Reads and writes take effect at once. */
export interface KeyValue {
  read(key: string): string | null;
  write(key: string, text: string): void;
  remove(key: string): void;
}

/** With a key of 32 characters the set is encrypted on the phone. */
export type OpenKeyValue = (name: string, encryptionKey?: string) => KeyValue;

/** The slower text storage in which earlier versions of the app kept their queues. */
export interface LegacyStorage {
  read(key: string): Promise<string | null>;
  remove(key: string): Promise<void>;
}

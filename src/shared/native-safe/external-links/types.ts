/** Leads out of the app: to a web page, a store, a map, a call. */
export interface ExternalLinks {
  /** Whether the device has something that opens the address. */
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing opens it, and for a scheme that the app never uses. */
  open(url: string): Promise<void>;
  /** The app's own page in the system settings. Rejects where there is none. */
  openAppSettings(): Promise<void>;
}

const EXPECTED = /^(https?|market|mailto|tel|sms|geo|maps):/i;

/** Addresses can come from outside; one that could run something is never opened. */
export function expected(url: string) {
  if (!EXPECTED.test(url)) throw new Error(`The app does not open ${url.split(':')[0]} links`);
  return url;
}

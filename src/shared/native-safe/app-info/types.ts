/** What the phone knows of the installed package; null where there is none, as in a browser. */
export interface AppInfo {
  version: string | null;
}

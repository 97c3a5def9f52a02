export type Opened = { status: 'done' } | { status: 'unavailable' } | { status: 'failed'; message: string };

/** A web page shown over the app. */
export interface InAppBrowser {
  /**
   * `tint` colours its controls. An iPhone answers when the page is closed; Android and a browser answer at once, and
   * there it is the app's return to the foreground that tells.
   */
  open(url: string, tint: string): Promise<Opened>;
}

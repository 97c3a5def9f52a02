export interface ShareOptions {
  mimeType: string;
  /** The same as an iPhone names it: "public.image", "com.adobe.pdf". */
  uti: string;
  /** Stands above the sheet, where the system shows one. */
  title: string;
}

/** "done" once the sheet has closed: phones do not tell whether an app was chosen. */
export type Shared = { status: 'done' } | { status: 'unavailable' } | { status: 'failed'; message: string };

/** The system's share sheet. */
export interface Sharing {
  /** Hands a local file to another app. */
  shareFile(uri: string, options: ShareOptions): Promise<Shared>;
  /** Hands over a text with a link in it. Android passes on the text alone. */
  shareText(message: string, url: string): Promise<Shared>;
}

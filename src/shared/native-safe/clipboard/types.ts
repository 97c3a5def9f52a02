export interface Clipboard {
  /** Settles once the text is on the clipboard, or is known not to be. Never rejects. */
  copy(text: string): Promise<{ status: 'done' | 'failed' }>;
}

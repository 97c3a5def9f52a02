/** The phone's libraries fail in English: that is for the log, and the screens have words of their own. */
export function failed(error: unknown) {
  console.warn(error instanceof Error ? error.message : String(error));
  return { status: 'failed', message: '' } as const;
}

/** Whether a write that failed may have been done all the same: nothing was answered, or no verdict. */
export function enDuda(error: unknown) {
  const status = (error as { status?: number | null } | null)?.status ?? 0;
  return status < 400 || status === 408 || status >= 500;
}

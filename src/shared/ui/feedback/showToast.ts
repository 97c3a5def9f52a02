import { type ToastKind, useToastStore } from './useToastStore';

/** Reports the result of an action in passing: for as long as it takes to read, above sheets too. */
export function showToast(message: string, kind?: ToastKind, title?: string): void {
  useToastStore.getState().show(message, kind, title);
}

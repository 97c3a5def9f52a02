import { type ToastKind, useToastStore } from './useToastStore';

/** Reports the result of an action in passing: for 2.5 seconds, above sheets too. */
export function showToast(message: string, kind?: ToastKind, title?: string): void {
  useToastStore.getState().show(message, kind, title);
}

import { create } from 'zustand';

export type ToastKind = 'success' | 'error' | 'warning' | 'info';

/** How long a toast is shown. */
export const TOAST_MS = 2500;

interface ToastState {
  visible: boolean;
  message: string;
  title: string | null;
  kind: ToastKind;
  show: (message: string, kind?: ToastKind, title?: string) => void;
  hide: () => void;
}

export const useToastStore = create<ToastState>((set) => ({
  visible: false,
  message: '',
  title: null,
  kind: 'info',
  show: (message, kind = 'info', title) => set({ visible: true, message, kind, title: title ?? null }),
  hide: () => set({ visible: false }),
}));

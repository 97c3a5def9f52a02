import { create } from 'zustand';

import { worksForFormerPerson } from '@/shared/api/formerPerson';
import { onLogout } from '@/shared/session/logoutCleanups';

export type ToastKind = 'success' | 'error' | 'warning' | 'info';

/** How long a toast is shown that has two lines at most. */
export const TOAST_MS = 2500;
const TWO_LINES = 60;
const MS_PER_LETTER = 50;

const readingTime = ({ length }: string) => (length > TWO_LINES ? length * MS_PER_LETTER : TOAST_MS);

interface ToastState {
  visible: boolean;
  message: string;
  title: string | null;
  kind: ToastKind;
  show: (message: string, kind?: ToastKind, title?: string) => void;
  hide: () => void;
}

let timer: ReturnType<typeof setTimeout>;

/** One toast for the whole app. Its time runs whether a screen draws it or not, and it goes with whoever it was meant for. */
export const useToastStore = create<ToastState>((set, get) => ({
  visible: false,
  message: '',
  title: null,
  kind: 'info',
  show(message, kind = 'info', title) {
    if (worksForFormerPerson()) return;
    const ms = readingTime(message);
    // A newer message takes the place of the old one and not its time, unless it needs more.
    if (!get().visible || ms > TOAST_MS) {
      clearTimeout(timer);
      timer = setTimeout(get().hide, ms);
    }
    set({ visible: true, message, kind, title: title ?? null });
  },
  hide() {
    clearTimeout(timer);
    set({ visible: false });
  },
}));

onLogout(() => useToastStore.getState().hide());

import { create } from 'zustand';

interface SyncState {
  /** Until the phone has said otherwise, the app counts as online. */
  isOnline: boolean;
  setOnline(isOnline: boolean): void;
}

export const useSyncStore = create<SyncState>()((set) => ({
  isOnline: true,
  setOnline: (isOnline) => set({ isOnline }),
}));

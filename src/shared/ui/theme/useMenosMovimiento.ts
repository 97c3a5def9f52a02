import { AccessibilityInfo } from 'react-native';
import { create } from 'zustand';

const useMovimiento = create<{ less: boolean }>((set) => {
  const follow = (less: boolean) => set({ less });
  void AccessibilityInfo.isReduceMotionEnabled().then(follow);
  AccessibilityInfo.addEventListener('reduceMotionChanged', follow);
  return { less: false };
});

/** Whether somebody has asked their device for less motion: then things fade in place. */
export const useMenosMovimiento = () => useMovimiento((state) => state.less);

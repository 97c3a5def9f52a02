export const TABLET_SHORT_SIDE_BREAKPOINT = 600;
export const SPLIT_WIDTH_BREAKPOINT = 768;
export const gutter = 16;
export const maxContentWidth = 820;
/** A button wider than this, on a tablet, no longer looks like one. */
export const maxActionWidth = 528;
export const masterPaneWidth = 380;

type DeviceClass = 'phone' | 'tablet';
type MasterDetailMode = 'split' | 'stack';

export function resolveDeviceClass(width: number, height: number): DeviceClass {
  return Math.min(width, height) >= TABLET_SHORT_SIDE_BREAKPOINT ? 'tablet' : 'phone';
}

export function resolveMasterDetailMode(width: number): MasterDetailMode {
  return width >= SPLIT_WIDTH_BREAKPOINT ? 'split' : 'stack';
}

export function resolveDetailContent(mode: MasterDetailMode, selection: unknown) {
  if (mode === 'stack') return 'none';
  return selection === undefined || selection === null ? 'placeholder' : 'detail';
}

export function resolveSelectionAction(mode: MasterDetailMode) {
  return mode === 'split' ? 'select-local' : 'push';
}

export function gridColumns(width: number): 1 | 2 | 3 | 4 {
  if (width < SPLIT_WIDTH_BREAKPOINT) return 1;
  if (width < 1100) return 2;
  return width < 1500 ? 3 : 4;
}

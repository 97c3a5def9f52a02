import { colors } from '@/shared/edition/colors';
import { FLAVOR } from '@/shared/edition/running';

import { KovriColors } from './KovriColors';

export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 } as const;

export const fontSize = { caption: 13, body: 15, headline: 17, title: 22, display: 30 } as const;

export const radius = { s: 8, m: 12, l: 20 } as const;

/** The least size of anything a finger has to hit. */
export const touchTarget = 44;

export const slate = {
  50: '#f8fafc',
  100: '#f1f5f9',
  200: '#e2e8f0',
  300: '#cbd5e1',
  400: '#94a3b8',
  500: '#64748b',
  600: '#475569',
  900: '#0f172a',
} as const;

/** Lies over what a sheet or a dialog covers. */
export const dimmed = slate[900] + '73';

/** Each tone is readable on white and on its own soft background. */
export const tone = {
  ink: slate[900],
  muted: slate[600],
  navy: '#1e3a5f',
  navySoft: '#e0ecf8',
  danger: '#b91c1c',
  dangerSoft: '#fee2e2',
  success: '#166534',
  successSoft: '#dcfce7',
  warning: '#92400e',
  warningSoft: '#fef3c7',
  white: '#ffffff',
} as const;

/** Signs and fills that say at a glance how something went. Words in these colours would be too pale: they take a tone. */
export const signal = { good: '#16a34a', fair: '#f59e0b', bad: '#dc2626' } as const;

/**
 * What can be tapped, is selected or is on its way. The finance edition works in slate; the others share the blue
 * of the standard button, since some colours of their icons mean danger or success inside the app.
 */
export const accent: string = FLAVOR === 'finance' ? colors.primary : KovriColors.blue;

export const KovriColors = {
  blue: '#004B93',
  red: '#C9002B',
  yellow: '#FFF600',
  softBlue: '#6994E8',
  bgBlue: '#005CB4',
  bgSoftBlue: '#D1DFEF',
} as const;

const { blue, red, yellow, softBlue, bgBlue, bgSoftBlue } = KovriColors;

/** The colours of surfaces that follow the device's light or dark scheme. */
const theme = {
  light: {
    text: '#000',
    background: '#fff',
    tint: blue,
    tabIconDefault: '#9CA3AF',
    tabIconSelected: blue,
    primary: blue,
    secondary: softBlue,
    accent: bgSoftBlue,
    danger: red,
    warning: yellow,
    card: '#fff',
    border: '#E5E7EB',
  },
  dark: {
    text: '#fff',
    background: '#001F3F',
    tint: softBlue,
    tabIconDefault: '#6B7280',
    tabIconSelected: softBlue,
    primary: softBlue,
    secondary: bgBlue,
    accent: bgBlue,
    danger: '#FF4D6D',
    warning: yellow,
    card: '#002B57',
    border: 'rgba(255, 255, 255, 0.15)',
  },
} as const;

export type ThemeColor = keyof typeof theme.light;

export default theme;

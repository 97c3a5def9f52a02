/** The palette of the finance area and of the Tesk brand. */
export const colors = {
  primary: '#1F2937',
  secondary: '#374151',
  accent: '#10B981',
  background: '#FFFFFF',
} as const;

export const FLAVOR_ACCENT: Readonly<Record<string, string | undefined>> = { finance: '#CEC800' };

export function accentFor(flavor: string): string {
  return FLAVOR_ACCENT[flavor] ?? colors.accent;
}

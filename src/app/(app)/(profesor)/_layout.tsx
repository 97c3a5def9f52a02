export { ProfesorLayout as default, preload } from '@/features/profesor/screens/ProfesorLayout';

// Whoever arrives by a link finds the way back to the tabs.
export const unstable_settings = { initialRouteName: '(tabs)' };

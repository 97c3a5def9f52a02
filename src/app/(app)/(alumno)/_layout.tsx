export { AlumnoLayout as default } from '@/features/aula/base/screens/AlumnoLayout';

// Whoever arrives by a link finds the way back to the tabs.
export const unstable_settings = { initialRouteName: '(tabs)' };

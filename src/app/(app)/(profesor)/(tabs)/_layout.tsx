export { ProfesorTabsLayout as default } from '@/features/profesor/screens/ProfesorTabsLayout';

export const unstable_settings = { initialRouteName: 'resumen' };

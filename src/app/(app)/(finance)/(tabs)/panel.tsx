export { InicioScreen as default } from '@/features/finanzas/base/screens/InicioScreen';

export { MasScreen as default } from '@/features/finanzas/base/screens/MasScreen';

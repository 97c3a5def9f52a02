export { ComprasScreen as default } from '@/features/finanzas/compras/screens/ComprasScreen';

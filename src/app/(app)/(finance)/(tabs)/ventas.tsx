export { VentasScreen as default } from '@/features/finanzas/ventas/screens/VentasScreen';

export { ContactosScreen as default } from '@/features/finanzas/terceros/screens/ContactosScreen';

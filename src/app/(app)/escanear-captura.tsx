export { EscanearCapturaScreen as default } from '@/features/identity-scan/screens/EscanearCapturaScreen';

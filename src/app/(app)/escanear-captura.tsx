export { EscanearCapturaScreen as default } from '@/features/captura-enlace/screens/EscanearCapturaScreen';

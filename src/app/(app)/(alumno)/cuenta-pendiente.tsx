export { CuentaPendienteScreen as default } from '@/features/aula/screens/CuentaPendienteScreen';

export { CuentaPendienteScreen as default } from '@/features/aula/base/screens/CuentaPendienteScreen';

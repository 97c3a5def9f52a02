export { UserAvatarChip } from './components/UserAvatarChip';
export { BarraCuenta } from './components/BarraCuenta';

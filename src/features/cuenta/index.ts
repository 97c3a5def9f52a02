export { UserAvatarChip } from './components/UserAvatarChip';
export { BarraCuenta } from './components/BarraCuenta';
export { FilaAccion, FilaDato } from './components/FilasCuenta';

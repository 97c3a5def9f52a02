export { UserAvatarChip } from './components/UserAvatarChip';
export { BarraCuenta } from './components/BarraCuenta';
export { FilaAccion, FilaDato } from './components/FilasCuenta';
export { FilaContexto } from './components/FilaContexto';
export { FilasDePerfil } from './components/FilasDePerfil';

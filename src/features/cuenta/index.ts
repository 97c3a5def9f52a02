export { UserAvatarChip } from './components/UserAvatarChip';

export { PersonalScreen as default } from '@/features/gestion/screens/PersonalScreen';

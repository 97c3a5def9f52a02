export { ConfiguracionProfesor as default } from '@/features/profesor/screens/ConfiguracionProfesor';

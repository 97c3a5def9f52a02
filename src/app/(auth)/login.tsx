/*
 * Makes LoginScreen itself the route, with no wrapper between them.
 */
import { LoginScreen } from '@/features/acceso/screens/LoginScreen';

export default LoginScreen;

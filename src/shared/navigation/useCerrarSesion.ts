import { useRouter } from 'expo-router';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { replaceSeguro } from './replaceSeguro';
import { LOGIN } from './routes';

/** Signs out, and leads to the login screen. */
export function useCerrarSesion() {
  const router = useRouter();
  return () => {
    useAuthStore.getState().logout();
    replaceSeguro(router, LOGIN);
  };
}

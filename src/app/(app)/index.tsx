import { Redirect } from 'expo-router';

import { inicioPara } from '@/shared/navigation/routes';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Cargando } from '@/shared/ui/states/Cargando';

/** The bare address: the stored person's home opens at once, while the session is still being tested. */
export default function Inicio() {
  const tipo = useAuthStore((state) => (state.user ? state.identidadActiva?.tipo : undefined));
  const conSesion = useAuthStore((state) => state.refreshToken !== null);
  if (tipo) return <Redirect href={inicioPara(true, tipo)} />;
  return conSesion ? <Cargando /> : null;
}

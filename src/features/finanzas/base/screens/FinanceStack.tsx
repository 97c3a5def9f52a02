/*
 * Draws the navigation stack of the finance area once the session has a user and an active
 * identity, and the loading screen until then. Control goes inwards from ConCache to
 * PuertaSociedades to the stack, so no screen mounts before the gate lets its children through.
 * `children` sit beside the stack and behind the same gate.
 */
import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { colors } from '@/shared/edition/colors';
import { headerLeft } from '@/shared/navigation/headerLeft';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Accent } from '@/shared/ui/theme/Accent';

import { ConCache } from '../components/marco/ConCache';
import { RepasoTrasError } from '../components/marco/RepasoTrasError';
import { CargandoSociedades, PuertaSociedades } from './PuertaSociedades';

/**
 * The keys are route names as expo-router knows them, `[id]` included, so a renamed route needs
 * its key renamed too. '(tabs)' is registered apart, because it hides this header.
 */
const TITULOS = {
  escaner: 'Escáner',
  bandeja: 'Recibidas',
  'recibida/[id]': 'Revisión',
  'compra/[id]': 'Compra',
  'compra/nueva': 'Compra manual',
  'venta/[id]': 'Factura',
  'venta/nueva': 'Nueva factura',
  'venta/[id]/email': 'Enviar por email',
  'venta/[id]/rectificar': 'Rectificativa',
  'bancos/index': 'Bancos',
  'banco/[id]': 'Cuenta',
  'movimiento/[id]': 'Movimiento',
  'tercero/[id]': 'Contacto',
};

const CABECERA = {
  headerLeft,
  headerBackTitle: 'Volver',
  headerStyle: { backgroundColor: colors.background },
  headerTintColor: colors.primary,
  headerTitleStyle: { fontWeight: '700' },
  headerShadowVisible: false,
} as const;

/** The screens of the finance area, behind its kept answers and its gate. */
export function FinanceStack({ children }: { children?: ReactNode }) {
  // A null identity also ends as undefined through `?.`, so one comparison covers both ways of not
  // having it.
  const userId = useAuthStore((state) => state.user?.id);
  const identidadId = useAuthStore((state) => state.identidadActiva?.id);
  if (userId === undefined || identidadId === undefined) return <CargandoSociedades />;
  // Both ids form the key of ConCache: a change of user or profile unmounts everything below and
  // starts afresh, navigation state included.
  return (
    <Accent value={colors.primary}>
      <ConCache key={`${userId} ${identidadId}`} userId={userId} identidadId={identidadId}>
        <PuertaSociedades>
          <Stack
            screenOptions={CABECERA}
            // The tabs have one each: drawn again as a whole, they would forget which was in front.
            screenLayout={({ route, children: pantalla }) =>
              route.name === '(tabs)' ? pantalla : <RepasoTrasError>{pantalla}</RepasoTrasError>
            }
          >
            <Stack.Screen name="(tabs)" options={{ headerShown: false }} />
            {Object.entries(TITULOS).map(([name, title]) => (
              <Stack.Screen key={name} name={name} options={{ title }} />
            ))}
          </Stack>
          {children}
        </PuertaSociedades>
      </ConCache>
    </Accent>
  );
}

import { Stack, useNavigation } from 'expo-router';
import { HeaderBackContext } from 'expo-router/react-navigation';

import { FirmasPendientes } from '@/features/clase';
import { useRecorridoSync } from '@/features/recorrido';
import { headerLeft } from '@/shared/navigation/headerLeft';
import { Accent } from '@/shared/ui/theme/Accent';
import { tone } from '@/shared/ui/theme/tokens';

import { useNotificacionTocada } from '../hooks/useNotificacionTocada';
import { usePresencia } from '../hooks/usePresencia';

/** The screens of the instructors' area. One that is not named here sets its own title. */
export function ProfesorStack() {
  usePresencia();
  useNotificacionTocada();
  useRecorridoSync();
  const navigation = useNavigation();
  return (
    <Accent value={tone.navy}>
      <FirmasPendientes />
      {/* An iPhone draws no arrow on the first screen of a stack, whatever lies below that stack: it gets `headerLeft`'s. */}
      <HeaderBackContext value={undefined}>
        <Stack
          screenOptions={{
            headerLeft,
            headerBackTitle: 'Volver',
            headerStyle: { backgroundColor: tone.white },
            headerTintColor: tone.navy,
            headerTitleStyle: { fontWeight: '700' },
            headerShadowVisible: false,
          }}
          screenListeners={{
            // A notification may have opened this stack above another screen. An iPhone's swipe back there is for the first
            // screen of this one: anywhere else it would take the strokes of a signature.
            state: ({ data }) => navigation.setOptions({ gestureEnabled: data.state.index === 0 }),
          }}
        >
          <Stack.Screen name="(tabs)" options={{ headerShown: false }} />
          <Stack.Screen name="clase/[id]" options={{ title: 'Clase' }} />
          <Stack.Screen name="alumno/[id]" options={{ title: 'Alumno' }} />
          <Stack.Screen name="vehiculo/[id]" options={{ title: 'Vehículo' }} />
          <Stack.Screen name="ficha/[inscripcionId]" options={{ title: 'Ficha DGT' }} />
          <Stack.Screen
            name="asistencia/[claseId]"
            options={{ title: 'Firma de asistencia', gestureEnabled: false }}
          />
          <Stack.Screen
            name="cierre/firma-profesor"
            options={{ title: 'Firma del profesor', gestureEnabled: false }}
          />
          <Stack.Screen name="cierre/km" options={{ title: 'Kilómetros', fullScreenGestureEnabled: false }} />
          <Stack.Screen name="clases-impartidas" options={{ fullScreenGestureEnabled: false }} />
          <Stack.Screen name="configuracion" options={{ title: 'Configuración' }} />
          <Stack.Screen
            name="mensajes/index"
            options={{ title: 'Mensajes', fullScreenGestureEnabled: false }}
          />
          <Stack.Screen
            name="mensajes/archivados"
            options={{ title: 'Archivados', headerBackTitle: 'Mensajes', fullScreenGestureEnabled: false }}
          />
          <Stack.Screen name="mensajes/[alumnoId]" options={{ title: 'Mensaje' }} />
          <Stack.Screen name="bolsa/nueva-oferta" options={{ title: 'Nueva oferta' }} />
        </Stack>
      </HeaderBackContext>
    </Accent>
  );
}

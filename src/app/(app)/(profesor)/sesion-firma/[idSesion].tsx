/*
 * Rebuilds a session's course details from the link's params and hands them to SesionFirmaScreen.
 * The back gesture is off, so a swipe does not leave the page.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { SesionFirmaScreen } from '@/features/clase/screens/SesionFirmaScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function SesionFirma() {
  const params = useLocalSearchParams();
  // Missing and empty params both become undefined, so the screen has one case for "not given".
  const texto = (nombre: string) => params[nombre]?.toString() || undefined;
  // Tested before the conversion because Number(undefined) is NaN: "3" gives 3, and no param stays
  // undefined.
  const tipo = texto('cursoTipoId');
  return (
    <>
      <Stack.Screen options={{ title: 'Firmar sesión', headerBackTitle: 'Atrás', gestureEnabled: false }} />
      <SesionFirmaScreen
        idSesion={idDeEnlace(params.idSesion)}
        firmada={params.firmada === '1'}
        curso={{
          cursoNombre: texto('cursoNombre'),
          cursoTipoId: tipo ? Number(tipo) : undefined,
          cursoColor: texto('cursoColor'),
          fecha: texto('fecha'),
          franja: texto('franja'),
        }}
      />
    </>
  );
}

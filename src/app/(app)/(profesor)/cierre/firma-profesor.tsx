/*
 * Turns the link's text params into the typed props of FirmaProfesorScreen.
 */
import { useLocalSearchParams } from 'expo-router';

import { FirmaProfesorScreen } from '@/features/clase/screens/FirmaProfesorScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function FirmaProfesor() {
  // Flags travel as text: only tieneVehiculo=1 gives true, while "true" or a missing param gives
  // false.
  const { claseId, alumnoNombre, tieneVehiculo } = useLocalSearchParams();
  return (
    <FirmaProfesorScreen
      claseId={idDeEnlace(claseId)}
      alumnoNombre={alumnoNombre?.toString()}
      tieneVehiculo={tieneVehiculo === '1'}
    />
  );
}

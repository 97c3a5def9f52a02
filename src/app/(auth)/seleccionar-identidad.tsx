/*
 * Uses SeleccionarIdentidadScreen directly as the route's component.
 */
import { SeleccionarIdentidadScreen } from '@/features/acceso/screens/SeleccionarIdentidadScreen';

export default SeleccionarIdentidadScreen;

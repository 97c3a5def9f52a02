import type { Vehiculo } from '../services/registros';
import { useElegirFoto } from './useElegirFoto';
import { useHoja } from './useHoja';

/** The way to the ITV sheet: first the photo of the report. `hoja` are the properties of `SubirItvModal`, once there is one. */
export function useSubidaItv() {
  const { datos, visible, abrir, cerrar } = useHoja<{ vehiculo: Vehiculo; fotoUri: string }>();
  const elegirFoto = useElegirFoto();

  async function abrirSubirItv(vehiculo: Vehiculo) {
    const fotoUri = await elegirFoto('Informe de ITV');
    if (fotoUri) abrir({ vehiculo, fotoUri });
  }

  const hoja = datos && {
    visible,
    vehiculoId: datos.vehiculo.id_vehiculo,
    matriculaVehiculo: datos.vehiculo.matricula,
    fotoUri: datos.fotoUri,
    onClose: cerrar,
    onRegistrada: cerrar,
    // The sheet stays below the camera: whoever takes no other photo goes on with the first.
    onRepetirFoto: () => void abrirSubirItv(datos.vehiculo),
  };
  return { abrirSubirItv, hoja };
}

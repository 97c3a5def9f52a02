/*
 * Registers a vehicle's km in one of two ways, depending on whether a photo was read. A typed
 * figure goes through `doAddKm`, which asks before forcing a lower one; with a photo, `doArqueo`
 * sends the figure along with what the reading found. The camera only fills the field, and nothing
 * is registered until `submit`. Since the sheet can close during any wait, `sigueAbierta` is asked
 * before touching it again.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { filePicker } from '@/shared/native-safe/file-picker';
import { files } from '@/shared/native-safe/files';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAddKm, useRegistrarArqueo } from '../mutations';
import { resumenArqueo, valorPrecargado } from '../rules/arqueo';
import { cifraDe, is409KmRetroceso, mensajeErrorKm } from '../rules/errores';
import { formatKm } from '../rules/formato';
import { conFotos } from '../jobs/fotosEnUso';
import { type LecturaArqueo, leerFotoAuditoriaKm } from '../services/kilometros';
import { avisarSinCamara } from './useElegirFoto';
import { useFotosEnUso } from './useFotosEnUso';

export interface RegistroKmProps {
  visible: boolean;
  vehiculoId: number;
  kmActual: number | null;
  onClose: () => void;
}

/** Takes the odometer's photo and has it read. Null when there is no photo. */
async function fotografiar(vehiculoId: number, alLeer: (uri: string) => void) {
  const foto = await filePicker.takePhoto({ quality: 0.5 });
  if (foto.status === 'denied') avisarSinCamara();
  // Null means the user has no photo to give, which is no error. Any other outcome without a uri
  // throws below and ends in the mutation's `onError`.
  if (foto.status === 'denied' || foto.status === 'cancelled') return null;
  const uri = foto.status === 'done' ? foto.files[0]?.uri : null;
  if (!uri) throw new Error('La cámara no ha dado ninguna foto');
  // Reported before the reading starts, so that the form already holds the photo while it is read,
  // and still does if the reading fails.
  alLeer(uri);
  // Not awaited here: the promise spans both the file read and the request, and `conFotos` gets it
  // whole.
  const lectura = files.readBase64(uri).then((base64) => leerFotoAuditoriaKm(vehiculoId, base64));
  return { uri, lectura: await conFotos([uri], lectura) };
}

/** One opening of the km sheet. */
export function useRegistroKm({ visible, vehiculoId, kmActual, onClose }: RegistroKmProps) {
  const sigueAbierta = useSigueAbierta(visible);
  const [km, setKm] = useState(String(kmActual ?? ''));
  const [kmCargado, setKmCargado] = useState(kmActual);
  const [foto, setFoto] = useState<{ uri: string; lectura: LecturaArqueo } | null>(null);
  // On a slow line the vehicle's km may come late: they replace the former ones, never a figure that was entered.
  if (visible && kmActual !== kmCargado) {
    // This sets state during the render, so `kmCargado` has to catch up with `kmActual` at once,
    // or the condition would hold again and the render would loop.
    setKmCargado(kmActual);
    // The field is replaced only if it still shows the former value. With null loaded and an empty
    // field, a km of 84210 arriving fills in '84210'; had the user typed '84300', that would stay.
    if (!foto && km === String(kmCargado ?? '')) setKm(String(kmActual ?? ''));
  }
  const [ultimaFoto, setUltimaFoto] = useState<string | null>(null);
  useFotosEnUso(visible ? [foto?.uri, ultimaFoto] : []);

  const addKm = useAddKm();
  const arqueo = useRegistrarArqueo();
  const camara = useMutation({
    mutationFn: () => fotografiar(vehiculoId, setUltimaFoto),
    onSuccess(leida) {
      if (!leida || !sigueAbierta()) return;
      setFoto(leida);
      // A reading without a usable figure keeps what is in the field at that moment, including
      // anything typed while the photo was read.
      setKm((tecleado) => valorPrecargado(leida.lectura) ?? tecleado);
    },
    onError(error) {
      if (sigueAbierta()) showToast(mensajeErrorKm(error, 'No se pudo leer la foto'), 'error', 'Foto');
    },
  });

  function terminado(texto: string, titulo: string) {
    showToast(texto, 'success', titulo);
    if (sigueAbierta()) onClose();
  }

  async function doAddKm(cifra: number) {
    const enviar = (forzar: boolean) => addKm.mutateAsync({ vehiculoId, input: { km: cifra, forzar } });
    // The first try never forces. If the km is refused as lower and the sheet is still open, the
    // user is asked, and a yes sends the same figure again with `forzar`. Other errors, and a
    // failure of that second try, go on to the handler in `submit`.
    const resultado = await enviar(false).catch(async (error: unknown) => {
      if (!is409KmRetroceso(error) || !sigueAbierta()) throw error;
      const igualmente = await confirmar({
        title: 'Km menor que el actual',
        text: `El km vigente es ${formatKm(cifraDe(error, 'actual'))}. ¿Registrar igualmente ${formatKm(cifra)}?`,
        yes: 'Registrar igual',
        danger: true,
      });
      return igualmente ? enviar(true) : null;
    });
    // Null means that the user declined: nothing was registered, and the sheet stays open with the
    // figure in place.
    if (resultado) terminado(`Km actualizado a ${formatKm(resultado.km_vigente)}`, 'Km registrado');
  }

  async function doArqueo(cifra: number, { foto_file_id, valor_ia, confianza }: LecturaArqueo) {
    // `km` is what the field holds at sending, while `valorIa` stays as the reading gave it, so a
    // correction by the user remains visible as a difference.
    const input = { km: cifra, fotoFileId: foto_file_id, valorIa: valor_ia, confianzaIa: confianza };
    const resultado = await arqueo.mutateAsync({ vehiculoId, input });
    terminado(
      resumenArqueo(resultado),
      resultado.auditoria.cuadra ? 'Arqueo registrado' : 'Arqueo con desviación',
    );
  }

  function submit() {
    // Dots and spaces are taken as thousands separators: '84.210' and '84 210' both give 84210. An
    // empty field, a comma or a minus sign fails the test below.
    const cifra = km.replace(/[.\s]/g, '');
    if (!/^\d+$/.test(cifra)) return showToast('Introduce un km válido', 'warning', 'Km requerido');
    const fallo = (otro: string, titulo: string) => (error: unknown) =>
      showToast(mensajeErrorKm(error, otro), 'error', titulo);
    if (foto) doArqueo(Number(cifra), foto.lectura).catch(fallo('No se pudo registrar el arqueo', 'Arqueo'));
    else doAddKm(Number(cifra)).catch(fallo('No se pudo registrar el km', 'Error'));
  }

  return {
    km,
    setKm,
    foto,
    leyendo: camara.isPending,
    // A sheet that slides away after its success takes no further tap.
    guardando: [addKm, arqueo].some(({ isPending, isSuccess }) => isPending || isSuccess),
    // Wrapped so that a tap's event is not passed to `mutate` as its variables.
    hacerFoto: () => camara.mutate(),
    submit,
  };
}

/*
 * Gets one photo from the camera or the gallery and hands back its uri, or null. The question
 * comes first, then the picker, and `estaDelante` is asked again after each of the two waits,
 * since the user may have moved on meanwhile.
 */
import { useRef } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { filePicker } from '@/shared/native-safe/file-picker';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { preguntar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

const quality = 0.7;

export const avisarSinCamara = () => showToast('Permiso de cámara denegado', 'warning', 'Sin permiso');

const preguntarOrigen = (title: string) =>
  preguntar({
    title,
    text: '¿De dónde quieres tomar la foto?',
    buttons: [
      { key: 'camara', text: 'Cámara' },
      { key: 'galeria', text: 'Galería' },
      { key: 'cancelar', text: 'Cancelar', style: 'cancel' },
    ],
  });

async function pickFoto(camara: boolean) {
  const foto = await (camara
    ? filePicker.takePhoto({ quality })
    : filePicker.pickImages({ quality, askPermission: false }));
  if (foto.status === 'done') return foto.files[0]?.uri ?? null;
  if (foto.status === 'denied') avisarSinCamara();
  else if (foto.status !== 'cancelled') showToast('No se pudo abrir la imagen', 'error', 'Error');
  return null;
}

/** Asks "Cámara" or "Galería" under a document's name and gives the photo; null without one, and says why. */
export function useElegirFoto() {
  const estaDelante = useEstaDelante();
  const preguntando = useRef(false);
  return async (titulo: string) => {
    // A second tap while the question is open gets null at once, so two dialogues never stack up.
    // The flag is a ref because it has to change before any new render.
    if (preguntando.current) return null;
    preguntando.current = true;
    const origen = await preguntarOrigen(titulo);
    preguntando.current = false;
    if (origen === null || origen === 'cancelar' || !estaDelante()) return null;
    const uri = await pickFoto(origen === 'camara');
    if (estaDelante()) return uri;
    // The photo came too late for anyone to use it, and the caller only sees null, so it is
    // deleted here.
    deleteTemporary(uri);
    return null;
  };
}

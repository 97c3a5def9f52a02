/*
 * Takes one photo per call, has its QR checked and deletes the file. A failed or empty photo
 * becomes an unverified result, while an error thrown by the check itself reaches the caller.
 */
import type { Camera, Photo } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';

import { verifyMidniQr } from '../services/documentService';
import type { VerificacionMidni } from '../types';
import { useCamara } from './useCamara';

const sinLectura = (motivo: string | null, error: string): VerificacionMidni => ({
  success: false,
  verificado: false,
  motivo,
  error,
});

async function buscarQr(camara: Camera): Promise<VerificacionMidni> {
  let foto: Photo | null;
  try {
    foto = await camara.takePhoto({ quality: 0.6, base64: true, quiet: true });
  } catch {
    return sinLectura('qr_no_detectado', 'captura fallida');
  }
  try {
    // The await matters: without it the finally block would run while the check is still under
    // way.
    return await (foto?.base64 ? verifyMidniQr(foto.base64) : sinLectura('qr_no_detectado', 'sin imagen'));
  } finally {
    deleteTemporary(foto?.uri);
  }
}

/** Looks for a digital-ID QR, one photo at a time: the server finds, decodes and verifies it. */
export function useMidniQrScan() {
  const camara = useCamara();

  async function captureFrame(): Promise<VerificacionMidni> {
    // The reason is null here, which sets a missing camera apart from a photo without a readable
    // QR ('qr_no_detectado').
    if (!camara.cameraRef.current) return sinLectura(null, 'Cámara no disponible');
    return buscarQr(camara.cameraRef.current);
  }

  return { ...camara, captureFrame };
}

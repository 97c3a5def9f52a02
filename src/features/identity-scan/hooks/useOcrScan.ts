/*
 * Takes a photo, recognises its text and looks for a document in it. The inner steps report
 * trouble by throwing, and captureAndProcess turns each throw into both a failed result for the
 * caller and the status and error on screen.
 */
import { useState } from 'react';

import type { Camera } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { recognizeText } from '@/shared/native-safe/text-recognition';

import { documentoEnTexto } from '../rules/documentoEnTexto';
import type { DocumentoLeido, ResultadoEscaneo } from '../types';
import { useCamara } from './useCamara';

/**
 * Returns text only for 'done'. A failed recognition keeps its own message; other statuses are
 * reported as the device lacking the feature.
 */
async function textoDe(uri: string) {
  const lectura = await recognizeText(uri);
  if (lectura.status === 'done') return lectura.text;
  throw new Error(
    lectura.status === 'failed' ? lectura.message : 'Este dispositivo no puede leer texto en fotos.',
  );
}

async function leerFoto(camara: Camera) {
  const foto = await camara.takePhoto({ quality: 0.8 });
  if (!foto) throw new Error('No se pudo capturar la imagen');
  // From here on the file exists, so it is deleted whether the reading succeeds or throws.
  try {
    const texto = await textoDe(foto.uri);
    if (!texto) throw new Error('No se detectó texto en la imagen');
    const documento = documentoEnTexto(texto);
    if (!documento) throw new Error('No se detectó número de documento. Intenta de nuevo.');
    return documento;
  } finally {
    deleteTemporary(foto.uri);
  }
}

/** Reads the front of an identity card from a photo, on the device. */
export function useOcrScan() {
  // The two setters are held back from the returned object, so screens change the state through
  // this hook's functions.
  const { setStatus, setError, ...camara } = useCamara<'reading' | 'success' | 'error'>();
  const [result, setResult] = useState<DocumentoLeido | null>(null);

  async function captureAndProcess(): Promise<ResultadoEscaneo> {
    // Leaves the status untouched: nothing was tried.
    if (!camara.cameraRef.current) return { success: false, error: 'Cámara no disponible', origen: 'ocr' };
    setStatus('reading');
    setError(null);
    try {
      const data = await leerFoto(camara.cameraRef.current);
      setResult(data);
      setStatus('success');
      return { success: true, data, origen: 'ocr' };
    } catch (fallo) {
      // Covers thrown values that are not errors, and errors with an empty message.
      const error = (fallo instanceof Error && fallo.message) || 'Error al procesar imagen';
      setStatus('error');
      setError(error);
      return { success: false, error, origen: 'ocr' };
    }
  }

  function reset() {
    setStatus('idle');
    setError(null);
    setResult(null);
  }

  return { ...camara, result, captureAndProcess, reset };
}

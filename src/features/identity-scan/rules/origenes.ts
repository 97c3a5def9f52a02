import type { NombreIcono } from '@/shared/ui/basics/Icono';

import type { OrigenDocumento } from '../types';

interface MarcaOrigen {
  etiqueta: string;
  icono: NombreIcono;
  color: string;
}

/** How each way of reading a document is named and marked, wherever it shows. */
export const ORIGENES: Record<OrigenDocumento, MarcaOrigen> = {
  nfc: { etiqueta: 'Lectura NFC', icono: 'wifi', color: '#2563eb' },
  ocr: { etiqueta: 'Escaneo cámara', icono: 'camera', color: '#d97706' },
  qr_midni: { etiqueta: 'QR DNI digital', icono: 'maximize', color: '#7c3aed' },
  manual: { etiqueta: 'Entrada manual', icono: 'edit-3', color: '#64748b' },
};

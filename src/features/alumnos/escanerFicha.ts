import { createMmkvStorage } from '@/shared/storage/mmkv';

const KEY = 'ficha-alumno-escaner';
const storage = createMmkvStorage();

/** Whether a student's page offers to scan papers. It is off until the instructor turns it on, on this phone. */
export const escanerFichaActivado = () => storage.getItem(KEY) === true;

export function setEscanerFicha(activo: boolean) {
  storage.setItem(KEY, activo);
}

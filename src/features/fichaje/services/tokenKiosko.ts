import { secureStore } from '@/shared/native-safe/secure-store';

/** The kiosk's only credential. It is read at each use, so that a new pairing holds from the next request on. */
const CLAVE = 'kiosko-device-token';

export const getKioskoToken = () => secureStore.read(CLAVE).catch(() => null);

export const saveKioskoToken = (token: string) => secureStore.write(CLAVE, token);

export const clearKioskoToken = () => secureStore.remove(CLAVE).catch(() => {});

import { network } from '@/shared/native-safe/network';
import { isConnected } from '@/shared/native-safe/network/isConnected';

/** Asks the phone once, before a write that cannot wait in a queue. Only a plain "not connected" is a no. */
export const hayConexion = async () => isConnected(await network.current().catch(() => null));

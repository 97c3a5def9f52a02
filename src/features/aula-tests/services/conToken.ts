import type { QueryClient } from '@tanstack/react-query';

import { renovarAcceso, tokenVigente } from '@/features/aula';
import { isApiError } from '@/shared/api/ApiError';

export type ConToken = <T>(enviar: (token: string) => Promise<T>) => Promise<T>;

/**
 * Sends with the newest student token: a test may last longer than the one it began with. A refused token is renewed
 * and the request sent once more.
 */
export const conToken =
  (client: QueryClient): ConToken =>
  async (enviar) => {
    const token = tokenVigente(client, '');
    try {
      return await enviar(token);
    } catch (error) {
      if (!isApiError(error) || error.status !== 401 || error.sessionFailed) throw error;
      // Another request may have renewed it meanwhile.
      if (tokenVigente(client, '') === token) await renovarAcceso(client);
      return enviar(tokenVigente(client, ''));
    }
  };

import type { QueryClient } from '@tanstack/react-query';

import { ApiError, isApiError } from '@/shared/api/ApiError';

import { type AccesoAula, getAulaAcceso } from '../services/acceso';

export const ACCESO_KEY = ['aula', 'acceso'] as const;

/**
 * The newest student token. A screen may have been drawn with an older one, so whoever sends a request long after
 * the drawing asks here.
 */
export const tokenVigente = (client: QueryClient, token: string) =>
  client.getQueryData<AccesoAula>(ACCESO_KEY)?.token ?? token;

/** Reads the access again. Once the platform refused a student token, no call with it can succeed. */
export const renovarAcceso = (client: QueryClient) =>
  client.fetchQuery({ queryKey: ACCESO_KEY, queryFn: getAulaAcceso, staleTime: 0 });

/** Marks its failure as a failed refresh, so that nobody takes it for an answer to the request that waited for it. */
const tokenNuevo = (client: QueryClient) =>
  renovarAcceso(client).then(
    ({ token }) => token ?? '',
    (error: unknown) => {
      // The cache cancels the read when the session ends or the profile changes.
      const { message, answer } = isApiError(error)
        ? error
        : { message: 'La sesión ha cambiado', answer: null };
      throw new ApiError(message, answer, { sessionFailed: true });
    },
  );

export type ConToken = <T>(enviar: (token: string) => Promise<T>) => Promise<T>;

/** Sends with the newest student token. A refused token is renewed and the request sent once more. */
export const conToken =
  (client: QueryClient): ConToken =>
  async (enviar) => {
    const token = tokenVigente(client, '') || (await tokenNuevo(client));
    try {
      return await enviar(token);
    } catch (error) {
      if (!isApiError(error) || error.status !== 401 || error.sessionFailed) throw error;
      // Another request may have renewed it meanwhile.
      if (tokenVigente(client, '') === token) await tokenNuevo(client);
      return enviar(tokenVigente(client, ''));
    }
  };

import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { toBase64 } from '@/shared/format/base64';

/** The account's photo as an address that a picture can show; null when there is none to be had. */
export async function fetchMiFoto(): Promise<string | null> {
  try {
    const { headers, data } = await api.get('/mobile/auth/foto', { bytes: true });
    const bytes = v.parse(v.instance(ArrayBuffer), data);
    return `data:${headers['content-type'] ?? 'image/jpeg'};base64,${toBase64(new Uint8Array(bytes))}`;
  } catch (error) {
    // Nobody knows yet: it is asked for again when the network returns.
    if (isApiError(error) && error.noConnection) throw error;
    return null;
  }
}

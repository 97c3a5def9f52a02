import { getRandomValues, randomUUID } from 'expo-crypto';

import type { Random } from './types';

// Not `getRandomBytes`: in a development build it falls back on `Math.random`, and keys are made of these.
export const random: Random = { uuid: randomUUID, bytes: (count) => getRandomValues(new Uint8Array(count)) };

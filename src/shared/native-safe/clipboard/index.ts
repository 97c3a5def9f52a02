/*
 * Copies text on the phone; a false answer and a rejection both become a failed status.
 */
import { setStringAsync } from 'expo-clipboard';

import { failed } from '../failed';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  copy: (text) => setStringAsync(text).then((copied) => ({ status: copied ? 'done' : 'failed' }), failed),
};

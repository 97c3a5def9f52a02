import { failed } from '../failed';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  async copy(text) {
    try {
      // A page that did not come over https has no `navigator.clipboard`.
      await navigator.clipboard.writeText(text);
      return { status: 'done' };
    } catch (error) {
      return failed(error);
    }
  },
};

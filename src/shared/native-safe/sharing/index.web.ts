import { failed } from '../failed';
import type { Shared, Sharing } from './types';

/** A browser rejects when its sheet is closed without a choice. */
const closedOrFailed = (error: unknown): Shared =>
  (error as Error).name === 'AbortError' ? { status: 'done' } : failed(error);

export const sharing: Sharing = {
  async shareFile(uri, { mimeType, title }) {
    if (!navigator.canShare) return { status: 'unavailable' };
    try {
      const content = await (await fetch(uri)).blob();
      // A browser judges a file by the end of its name too.
      const files = [new File([content], `documento.${mimeType.split('/')[1]}`, { type: mimeType })];
      if (!navigator.canShare({ files })) return { status: 'unavailable' };
      await navigator.share({ files, title });
      return { status: 'done' };
    } catch (error) {
      return closedOrFailed(error);
    }
  },
  async shareText(text, url) {
    if (!navigator.share) return { status: 'unavailable' };
    return navigator.share({ text, url }).then(() => ({ status: 'done' }), closedOrFailed);
  },
};

import { failed } from '../failed';
import type { Sharing } from './types';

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
      return (error as Error).name === 'AbortError' ? { status: 'done' } : failed(error);
    }
  },
};

/*
 * Plays the share sheet with the outcome that the state holds, and records what was shared on the
 * window only when that outcome is "done".
 */
import { standIn } from '../standIn.e2e';
import type { Shared, Sharing } from './types';

const device = standIn('sharing', { status: 'done' as Shared['status'] });

/** What was handed to the sheet, for a journey to read. */
const shared: object[] = [];
Object.assign(window, { __KOVRI_SHARED__: shared });

export const sharing: Sharing = {
  async shareFile(uri, options) {
    const { status } = device.state;
    // The file is really fetched for its size, so an address that cannot be read rejects here.
    if (status === 'done') shared.push({ ...options, size: (await (await fetch(uri)).blob()).size });
    return status === 'failed' ? { status, message: '' } : { status };
  },
  async shareText(message, url) {
    const { status } = device.state;
    if (status === 'done') shared.push({ message, url });
    return status === 'failed' ? { status, message: '' } : { status };
  },
};

/*
 * Plays push messages from one state object, read anew at each call, so a changed permission,
 * token or tap counts from the next call on.
 */
import { standIn } from '../standIn.e2e';
import type { PushMessages, Tap } from './types';

export type { Channel } from './types';

const device = standIn('push-messages', {
  allowed: true,
  canAskAgain: true,
  token: 'token-del-movil',
  tap: null as Tap | null,
});
const nothing = async () => {};

export const pushMessages: PushMessages = {
  allowed: async () => device.state.allowed,
  permission: async () => ({ allowed: device.state.allowed, canAskAgain: device.state.canAskAgain }),
  deviceToken: async () => device.state.token,
  projectToken: async () => '',
  giveUpToken: nothing,
  createChannel: nothing,
  deleteChannel: nothing,
  onArrival: () => {},
  onTap(listener) {
    const tell = () => device.state.tap && listener(device.state.tap);
    // A tap set before anyone listened is told at once; while the tap is null, nothing reaches the
    // listener.
    tell();
    return device.listen(tell);
  },
  clearTap() {
    device.state.tap = null;
  },
};

import { standIn } from '../standIn.e2e';
import type { PushMessages } from './types';

export type { Channel } from './types';

const device = standIn('push-messages', { allowed: true, token: 'token-del-movil' });
const nothing = async () => {};

export const pushMessages: PushMessages = {
  allowed: async () => device.state.allowed,
  deviceToken: async () => device.state.token,
  projectToken: async () => '',
  createChannel: nothing,
  deleteChannel: nothing,
  onArrival: () => {},
};

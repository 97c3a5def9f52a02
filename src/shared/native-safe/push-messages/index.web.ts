/*
 * Answers for a browser: asking for leave gives false, listeners are never called, and the
 * permission's details, tokens and channels reject, while giving up a token simply succeeds.
 */
import type { PushMessages } from './types';

export type { Channel } from './types';

const unavailable = async () => {
  throw new Error('A browser gets no push messages from the platform');
};

export const pushMessages: PushMessages = {
  allowed: async () => false,
  permission: unavailable,
  deviceToken: unavailable,
  projectToken: unavailable,
  giveUpToken: async () => {},
  createChannel: unavailable,
  deleteChannel: unavailable,
  onArrival: () => {},
  onTap: () => () => {},
  clearTap: () => {},
};

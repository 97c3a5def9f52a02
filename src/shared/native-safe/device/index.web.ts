/*
 * Gives no model name in a browser, whatever device it runs on.
 */
import type { Device } from './types';

export const device: Device = { model: null };

/*
 * Gives the phone's model name, read once when the module loads.
 */
import { modelName } from 'expo-device';

import type { Device } from './types';

export const device: Device = { model: modelName };

/*
 * Tells callers in a browser that faces cannot be looked for.
 */
import type { DetectFaces } from './types';

export const detectFaces: DetectFaces = async () => ({ status: 'unavailable' });

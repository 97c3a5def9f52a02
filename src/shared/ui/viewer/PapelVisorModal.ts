import { lazyComponent } from '../basics/lazyComponent';

/** The app's one viewer: a local image or PDF over the whole screen, and the way to hand it to another app. */
export const PapelVisorModal = lazyComponent(() => import('./Visor'), 'Visor');

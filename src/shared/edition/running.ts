import { appConfig } from '@/shared/native-safe/app-config';

import { brandOf, flavorOf } from './editions';

export const useFlavor = () => flavorOf(appConfig.extra.pumoFlavor);
export const useBrand = () => brandOf(appConfig.extra.pumoBrand);

/** The running edition. It cannot change while the app runs. */
export const FLAVOR = flavorOf(appConfig.extra.pumoFlavor);
export const BRAND = brandOf(appConfig.extra.pumoBrand);

import { APP_VARIANTS, type AppVariant } from '../../src/shared/edition/appVariants';
import { brandMetaFor } from '../../src/shared/edition/brands';
import { resolveAppVersion } from '../../src/shared/edition/versions';

export type Edition = AppVariant;

/** What the build of an edition tells the app about itself. */
export function configurationOf(edition: Edition) {
  const [pumoBrand, pumoFlavor] = APP_VARIANTS[edition];
  return {
    name: brandMetaFor(pumoBrand).variants[pumoFlavor]!.displayName,
    version: resolveAppVersion(pumoBrand, pumoFlavor),
    pumoBrand,
    pumoFlavor,
  };
}

/*
 * Builds one record for each edition when the module loads, with its name, package id and two
 * install links, and finds them again by edition. An edition's brand and flavour lead to both its
 * display name and its package id.
 */
import { WEB_URL } from '@/shared/api/env';
import { appConfig } from '@/shared/native-safe/app-config';

import { APP_VARIANTS, type AppVariant } from './appVariants';
import { brandMetaFor } from './brands';
import { resolveBundleId } from './bundleIds';

export interface AppVariantInfo {
  variant: AppVariant;
  displayName: string;
  androidPackage: string;
  /** Tried first, to open the page from which the edition is installed. */
  marketUrl: string;
  storeUrl: string;
}

/** Both links are followed by a package id. */
const store = { appLink: '', webLink: '', ...(appConfig.extra.store as object | undefined) };
const DOWNLOADS = `${WEB_URL}/descargas`;

function infoOf(variant: AppVariant): AppVariantInfo {
  const [brand, flavor] = APP_VARIANTS[variant];
  const androidPackage = resolveBundleId(brand, flavor);
  // Only this brand gets store links, with the package id added at the end; 'tesk-pro' gets the
  // downloads page for both.
  const inStore = brand === 'pumo';
  return {
    variant,
    displayName: brandMetaFor(brand).variants[flavor]!.displayName,
    androidPackage,
    marketUrl: inStore ? store.appLink + androidPackage : DOWNLOADS,
    storeUrl: inStore ? store.webLink + androidPackage : DOWNLOADS,
  };
}

/**
 * An edition without a bundle id throws here, on import, not at its first lookup.
 */
export const APP_VARIANT_INFO = (Object.keys(APP_VARIANTS) as AppVariant[]).map(infoOf);

export const appInfoFor = (variant: AppVariant) => APP_VARIANT_INFO.find((info) => info.variant === variant)!;

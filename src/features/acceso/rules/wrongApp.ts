/*
 * Works out which edition suits a person's profile types and writes the texts that recommend it.
 * `getWrongAppCopy` takes the suggestion from `suggestAppFor` and returns it along with the texts,
 * so that the caller can then pass it to `chooseStoreUrl`.
 */
import { type AppVariantInfo, appInfoFor } from '@/shared/edition/appVariantInfo';
import type { BrandMeta } from '@/shared/edition/brands';
import type { Brand, Flavor } from '@/shared/edition/editions';

type ConTipo = { tipo: string };

/** The edition that fits somebody with these identities. */
export function suggestAppFor(identidades: ConTipo[] | null | undefined, brand: Brand = 'pumo') {
  const isTesk = brand === 'tesk';
  // Duplicates collapse here: two `alumno` profiles count as one type.
  const tipos = new Set(identidades?.map(({ tipo }) => tipo));
  // The size check matters because `every` is true for an empty set: without it somebody with no
  // profiles would be sent to the student edition.
  const only = (...allowed: string[]) => tipos.size > 0 && [...tipos].every((tipo) => allowed.includes(tipo));
  if (only('alumno')) return appInfoFor(isTesk ? 'tesk-class' : 'pumo-aula');
  if (only('profesor')) return appInfoFor(isTesk ? 'tesk-pro' : 'pumo-pro');
  // Reached only by a mix of both types. `profesor` plus `alumno` gives `tesk-pro` here, while
  // under `pumo` the same mix falls through to `pumo-app`.
  if (isTesk && only('alumno', 'profesor')) return appInfoFor('tesk-pro');
  return appInfoFor(isTesk ? 'tesk-app' : 'pumo-app');
}

interface Running {
  brand: Brand;
  flavor: Flavor;
  /** Null while they are not loaded. */
  identidades: ConTipo[] | null;
  brandMetaResolver: (brand: Brand) => BrandMeta;
}

/** What the running edition says to somebody whom it is not made for. */
export function getWrongAppCopy({ brand, flavor, identidades, brandMetaResolver }: Running) {
  const suggestion = suggestAppFor(identidades, brand);
  // Brands need not have a variant for each flavor.
  const currentAppName = brandMetaResolver(brand).variants[flavor]?.displayName ?? 'esta app';
  const reason =
    flavor === 'finance'
      ? 'es la app de finanzas de la oficina: los perfiles de alumno y profesor tienen la suya.'
      : 'está pensada solo para un tipo concreto de usuario.';
  return {
    title: 'Esta app no es para tu perfil',
    bodyIntro: `Has iniciado sesión correctamente, pero ${currentAppName} ${reason}`,
    bodyRecommendation: `Te recomendamos instalar ${suggestion.displayName} para tu perfil.`,
    ctaPrimaryLabel: `Instalar ${suggestion.displayName}`,
    ctaSecondaryLabel: 'Cerrar sesión',
    suggestion,
    currentAppName,
  };
}

export const chooseStoreUrl = (
  canOpenFirst: boolean,
  { marketUrl, storeUrl }: Pick<AppVariantInfo, 'marketUrl' | 'storeUrl'>,
) => (canOpenFirst ? marketUrl : storeUrl);

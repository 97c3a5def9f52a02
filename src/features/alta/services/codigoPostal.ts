import { type DocumentoLeido, geocodeCodigoPostal } from '@/features/identity-scan';

/** What a reading that has an address and no postcode can be completed with. Never fails. */
export async function deducirCodigoPostal({ direccion, localidad, provincia, codigoPostal }: DocumentoLeido) {
  if (!direccion || codigoPostal) return {};
  return { codigoPostal: (await geocodeCodigoPostal({ direccion, localidad, provincia })) ?? undefined };
}

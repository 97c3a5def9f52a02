import { Platform } from 'react-native';

import { appConfig } from '@/shared/native-safe/app-config';
import { externalLinks } from '@/shared/native-safe/external-links';
import { showToast } from '@/shared/ui/feedback/showToast';

import { urlMapa } from '../../rules/ficha/domicilio';

/** In the phone's maps app; in the web map where there is none, or when it does not open. */
export async function abrirEnMapa(domicilio: string) {
  const { nativa, web } = urlMapa(domicilio, Platform.OS, String(appConfig.extra.mapsUrl ?? ''));
  try {
    if (nativa && (await externalLinks.canOpen(nativa))) return await externalLinks.open(nativa);
  } catch {
    // The web map is left.
  }
  await externalLinks.open(web).catch(() => showToast('No se pudo abrir el mapa', 'error'));
}

export const abrirTelefono = (url: string) =>
  externalLinks.open(url).catch(() => showToast('No se pudo abrir el teléfono', 'error'));

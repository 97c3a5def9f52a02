import { telefonoHref } from '@/shared/format/telefono';
import { externalLinks } from '@/shared/native-safe/external-links';

import { showToast } from './showToast';

/** Opens the dialer with a number, and says so on a device that has none. */
export const llamar = (telefono: string) =>
  externalLinks
    .open(telefonoHref(telefono))
    .catch(() => showToast('No se pudo abrir el teléfono.', 'error', 'Error'));

import { RETRATO } from '../../fake-api/areas/imagen';
import type { CardOnPhone } from '../../src/shared/native-safe/nfc-manager/phone.e2e';

/** For the stand-in "nfc": the card of 99999999R. */
export const DNI_DE_CARMEN: CardOnPhone = {
  can: '482915',
  mrz: 'IDESPBAA000589199999999R<<<<<<8001014F3106028ESP<<<<<<<<<<<1ESPANOLA<ESPANOLA<<CARMEN<<<<<<',
  address: 'AVDA DE MADRID 34<MADRID<MADRID',
  photo: RETRATO,
};

import { standIn } from '../standIn.e2e';
import { Phone, type PhoneState } from './phone.e2e';
import type { NfcManager } from './types';

export type { NfcManager } from './types';

const device = standIn<PhoneState>('nfc', { supported: true, enabled: true, card: null, latency: 0 });
const phone = new Phone(() => device.state);
device.listen(() => phone.discover());

export const nfcManager: NfcManager = phone;

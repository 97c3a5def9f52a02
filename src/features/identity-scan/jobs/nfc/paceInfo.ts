import { parseOid } from './oid';
import { parseTlv, type TlvElement } from './tlv';

/** How a card wants the key agreement to run, as its EF.CardAccess tells. */
export interface PaceInfo {
  oid: string;
  parameterId: number;
  curveName: string;
}

export const OID_PACE_ECDH_GM_AES_CBC_CMAC_128 = '0.4.0.127.0.7.2.2.4.2.2';
const ID_PACE = '0.4.0.127.0.7.2.2.4';

/** Standardized domain parameters of BSI TR-03110 part 3. */
export const DOMAIN_PARAMS: Record<number, string> = {
  8: 'secp192r1',
  9: 'BrainpoolP192r1',
  10: 'secp224r1',
  11: 'BrainpoolP224r1',
  12: 'secp256r1',
  13: 'BrainpoolP256r1',
  14: 'BrainpoolP320r1',
  15: 'secp384r1',
  16: 'BrainpoolP384r1',
  17: 'BrainpoolP512r1',
  18: 'secp521r1',
};

export const DEFAULT_PACE_INFO: PaceInfo = {
  oid: OID_PACE_ECDH_GM_AES_CBC_CMAC_128,
  parameterId: 13,
  curveName: 'BrainpoolP256r1',
};

const OBJECT_IDENTIFIER = 0x06;
const INTEGER = 0x02;

const fieldsOf = (element: TlvElement) => element.children ?? parseTlv(element.value);

/** The first PACE entry of a card's EF.CardAccess; nothing when it has none or cannot be read. */
export function parsePaceInfo(cardAccess: Uint8Array): PaceInfo | null {
  for (const securityInfo of parseTlv(cardAccess).flatMap(fieldsOf)) {
    const fields = fieldsOf(securityInfo);
    const protocol = fields.find((field) => field.tag === OBJECT_IDENTIFIER);
    if (fields.length < 2 || !protocol) continue;
    const oid = parseOid(protocol.value);
    if (!oid.startsWith(ID_PACE)) continue;
    const [, parameters] = fields.filter((field) => field.tag === INTEGER);
    const parameterId = parameters?.value[0] ?? DEFAULT_PACE_INFO.parameterId;
    return { oid, parameterId, curveName: DOMAIN_PARAMS[parameterId] ?? `unknown(${parameterId})` };
  }
  return null;
}

/*
 * Runs AES in ECB, CBC and CMAC over byte arrays, with the key as the first argument throughout.
 */
import { cbc, cmac, ecb } from '@noble/ciphers/aes.js';

/**
 * Callers must bring whole blocks of 16 bytes: 32 give 32, and 20 make the library throw.
 */
const noPadding = { disablePadding: true };

export const aesEncryptEcb = (key: Uint8Array, block: Uint8Array): Uint8Array =>
  ecb(key, noPadding).encrypt(block);

export const aesEncryptCbc = (key: Uint8Array, iv: Uint8Array, data: Uint8Array): Uint8Array =>
  cbc(key, iv, noPadding).encrypt(data);

export const aesDecryptCbc = (key: Uint8Array, iv: Uint8Array, data: Uint8Array): Uint8Array =>
  cbc(key, iv, noPadding).decrypt(data);

/** The whole tag of 16 bytes; the chip protocols send its first 8. */
export const aesCmac = (key: Uint8Array, message: Uint8Array): Uint8Array => cmac(message, key);

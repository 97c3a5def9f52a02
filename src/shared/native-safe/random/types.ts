/** Numbers from the device's cryptographic source. */
export interface Random {
  uuid(): string;
  bytes(count: number): Uint8Array;
}

import { ecb } from "@noble/ciphers/aes.js";

/** AES in ECB mode with PKCS#7 padding. The length of the key (16, 24 or 32 bytes) decides the variant. */
export class AesEcb {
  constructor(private readonly key: Uint8Array) {
    if (![16, 24, 32].includes(key.length)) {
      throw new Error(`An AES key has 16, 24 or 32 bytes, not ${key.length}`);
    }
  }

  encrypt(plain: Uint8Array): Uint8Array {
    return ecb(this.key).encrypt(plain);
  }

  /** Throws when the length or the padding is wrong. */
  decrypt(cipher: Uint8Array): Uint8Array {
    return ecb(this.key).decrypt(cipher);
  }
}

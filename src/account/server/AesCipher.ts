import { parseJson } from "../parseJson.ts";
import { ServerConfig } from "./ServerConfig.ts";
import { AesEcb } from "../../engine/cipher/AesEcb.ts";
import { md5 } from "../../engine/cipher/md5.ts";

/** Base64 for web addresses (RFC 4648, section 5), without padding. */
const base64url = {
  encode(bytes: Uint8Array): string {
    let binary = "";
    for (const byte of bytes) binary += String.fromCharCode(byte);
    return btoa(binary).replaceAll("+", "-").replaceAll("/", "_").replace(/=+$/, "");
  },

  /** Throws on other characters than base64 digits. */
  decode(text: string): Uint8Array {
    const binary = atob(text.replaceAll("-", "+").replaceAll("_", "/"));
    const bytes = new Uint8Array(binary.length);
    for (let i = 0; i < binary.length; i++) bytes[i] = binary.charCodeAt(i);
    return bytes;
  },
};

const SALT_MARK = new TextEncoder().encode("Salted__");
const SALT_LENGTH = 8;

/** Encrypts and signs the packages between game and server. */
export class AesCipher {
  static readonly instance = new AesCipher(ServerConfig.secretKey);

  private readonly cipher: AesEcb;

  constructor(secretKey: string) {
    this.cipher = new AesEcb(new TextEncoder().encode(secretKey));
  }

  /** Conversion between cipher bytes and text. A salt is only expected in received texts. */
  readonly aesformat = {
    stringify({ bytes, salt }: CipherBytes): string {
      return base64url.encode(salt ? Uint8Array.of(...SALT_MARK, ...salt, ...bytes) : bytes);
    },

    parse(text: string): CipherBytes {
      const bytes = base64url.decode(text);
      if (!SALT_MARK.every((byte, i) => bytes[i] === byte)) return { bytes };
      const head = SALT_MARK.length + SALT_LENGTH;
      return { bytes: bytes.subarray(head), salt: bytes.subarray(SALT_MARK.length, head) };
    },
  };

  aes(value: unknown): string {
    const plain = new TextEncoder().encode(JSON.stringify(value));
    return this.aesformat.stringify({ bytes: this.cipher.encrypt(plain) });
  }

  /** Returns the value, or the text if it isn't JSON. Throws if it was encrypted with another key. */
  aesDecrypt(text: string): unknown {
    const plain = this.cipher.decrypt(this.aesformat.parse(text).bytes);
    const json = new TextDecoder("utf-8", { fatal: true }).decode(plain);
    const value = parseJson(json);
    return value === undefined ? json : value;
  }

  signHash(text: string): string {
    return md5(text);
  }
}

interface CipherBytes {
  bytes: Uint8Array;
  salt?: Uint8Array | undefined;
}

/*
 * Tests the cipher by round trips, with salted texts, with a wrong key and with a known hash. The
 * tests share one cipher, which keeps no state between calls that they depend on.
 */
import { expect, it } from "vitest";
import { AesCipher } from "./AesCipher.ts";

const cipher = new AesCipher("0123456789abcdef");

it("decrypts what it has encrypted, including Chinese text and whole blocks", () => {
  for (const value of [{ name: "月下小猫" }, null, "text", 12.5]) {
    expect(cipher.aesDecrypt(cipher.aes(value))).toEqual(value);
  }
  // With the two quotes of JSON these 14 letters make 16 bytes. Padding then adds a whole block,
  // hence 32.
  const sixteenBytes = "x".repeat(14);
  expect(cipher.aesformat.parse(cipher.aes(sixteenBytes)).bytes.length).toBe(32);
});

it("reads texts with a salt, and writes characters that are valid in addresses", () => {
  const value = { bytes: Array.from({ length: 99 }, (_, i) => i * 7) };
  const { bytes } = cipher.aesformat.parse(cipher.aes(value));
  // Three bytes of 251 are "+/v7" in ordinary base64, so this salt makes both replaced characters
  // occur in the text.
  const salted = cipher.aesformat.stringify({ bytes, salt: new Uint8Array(8).fill(251) });
  expect(salted).toMatch(/^U2FsdGVkX1[\w-]+$/);
  expect(cipher.aesDecrypt(salted)).toEqual(value);
});

it("rejects texts encrypted with another key", () => {
  // The other key has 16 characters as well, so it is the decryption that fails and not the
  // creation of the cipher.
  expect(() => cipher.aesDecrypt(new AesCipher("another key ....").aes("text"))).toThrow();
  expect(() => cipher.aesDecrypt("%")).toThrow();
});

it("signs with MD5", () => {
  expect(cipher.signHash("abc")).toBe("900150983cd24fb0d6963f7d28e17f72");
});

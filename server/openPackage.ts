/*
 * Checks the shape of a received package, then its signature, and only then decrypts it, so
 * altered data never reaches the decryption or the JSON parser. The time stays outside the
 * encrypted part but is covered by the signature; `runCall` later compares it with the server's
 * clock.
 */
import { timingSafeEqual } from "node:crypto";
import * as v from "valibot";
import type { AesCipher } from "../src/account/server/AesCipher.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

/**
 * Numbers become text before the check, so 1700 and "1700" are both accepted and signed alike,
 * while -5 or 1.5 is refused.
 */
const Package = v.object({
  ts: v.pipe(v.union([v.string(), v.number()]), v.transform(String), v.regex(/^\d{1,16}$/)),
  data: v.string(),
  sign: v.string(),
});

const TOKEN_HEADER = "vodr-game-user-token";

const Content = v.object({
  query: v.string(),
  path: v.string(),
  headers: v.object({ [TOKEN_HEADER]: v.optional(v.string()) }),
});

export interface OpenedPackage {
  /** When it was sent, by the caller's estimate of the server's time. */
  sent: number;
  path: string;
  /** Unchecked input of the call. */
  input: unknown;
  token: string | undefined;
}

/** Verifies and decrypts a package. Throws a refusal. */
export function openPackage(sent: unknown, cipher: AesCipher, secretKey: string): OpenedPackage {
  const parcel = v.safeParse(Package, sent);
  if (!parcel.success) throw new Refusal(ResultCode.badPackage, "not a package", 400);
  const { ts, data, sign } = parcel.output;
  if (!sameText(sign, cipher.signHash(data + ts + secretKey))) {
    throw new Refusal(ResultCode.badSignature, "wrong signature", 403);
  }
  try {
    const { query, path, headers } = v.parse(Content, cipher.aesDecrypt(data));
    return { sent: Number(ts), path, input: JSON.parse(query), token: headers[TOKEN_HEADER] };
  } catch {
    throw new Refusal(ResultCode.badPackage, "unreadable content", 400);
  }
}

/** Compares in constant time. */
function sameText(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)];
  // `timingSafeEqual` throws on buffers of unequal length, so the lengths are compared first.
  return left.length === right.length && timingSafeEqual(left, right);
}

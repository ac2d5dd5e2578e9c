import { parseJson } from "./parseJson.ts";

/**
 * Turns a stored or received value into one of the same kind as the example. Undefined when that can't be done:
 * the caller then keeps what it has.
 */
export function readSaved<Kind>(value: unknown, example: Kind): Kind | undefined;
export function readSaved(value: unknown, example: unknown): unknown {
  if (typeof example === "number") return readNumber(value);
  if (typeof example === "boolean") return typeof value === "string" ? value === "true" : Boolean(value);
  if (typeof example === "string") return typeof value === "string" ? value : undefined;
  const parsed = typeof value === "string" ? parseJson(value) : value;
  const sameKind = example === null || (isContainer(parsed) && Array.isArray(parsed) === Array.isArray(example));
  return sameKind ? parsed : undefined;
}

function readNumber(value: unknown): number | undefined {
  const number = typeof value === "string" && value.trim() ? Number(value) : value;
  return Number.isFinite(number) ? (number as number) : undefined;
}

const isContainer = (value: unknown) => typeof value === "object" && value !== null;

/*
 * Brings a stored value, which may be a string, to the type of an example. Numbers, booleans and
 * strings have rules of their own; other values are parsed if they are text, and must then be the
 * same kind of container as the example.
 */
import { parseJson } from "./parseJson.ts";

/** Converts a stored value to the type of the example. Undefined if that is impossible. */
export function readSaved<Kind>(value: unknown, example: Kind): Kind | undefined;
export function readSaved(value: unknown, example: unknown): unknown {
  if (typeof example === "number") return readNumber(value);
  // Among strings only "true" is true, so "1" gives false, whereas the number 1 gives true.
  if (typeof example === "boolean") return typeof value === "string" ? value === "true" : Boolean(value);
  if (typeof example === "string") return typeof value === "string" ? value : undefined;
  const parsed = typeof value === "string" ? parseJson(value) : value;
  // A list doesn't pass for a record, nor a record for a list. A null example tells nothing about
  // the kind, so whatever was parsed is accepted.
  const isSameKind = example === null || (isContainer(parsed) && Array.isArray(parsed) === Array.isArray(example));
  return isSameKind ? parsed : undefined;
}

function readNumber(value: unknown): number | undefined {
  // `Number("")` would be 0. Blank strings are left as they are and fail the check below, so "12"
  // gives 12 but " " gives undefined.
  const number = typeof value === "string" && value.trim() ? Number(value) : value;
  return Number.isFinite(number) ? (number as number) : undefined;
}

const isContainer = (value: unknown) => typeof value === "object" && value !== null;

import { readSaved } from "./readSaved.ts";
import { type SaveField, type SaveFields, startValues } from "./startValues.ts";

const examples: SaveFields = startValues();

/** Lists and records with other values than numbers. */
const mixed = new Set<SaveField>(["_newFreetime", "_todayGetProp", "_nineTAskList", "_moneyTaskRw"]);

/** Converts a stored value of a field. Undefined if it is unreadable. Unknown fields, from newer versions, are kept. */
export function readField(field: SaveField, value: unknown): unknown {
  if (!Object.hasOwn(examples, field)) return value;
  const read = readSaved<unknown>(value, examples[field]);
  if (field === "_suitProps" && Array.isArray(read)) {
    return examples[field].map((free, slot) => readSaved<unknown>(read[slot], free) ?? free);
  }
  return typeof read === "object" && read !== null && !mixed.has(field) ? onlyNumbers(read) : read;
}

/** Drops members that aren't numbers. */
function onlyNumbers(container: object): unknown {
  const entries = Object.entries(container).map(([key, value]) => [key, readSaved(value, 0)] as const);
  const valid = entries.filter(([, value]) => value !== undefined);
  return Array.isArray(container) ? valid.map(([, value]) => value) : Object.fromEntries(valid);
}

import { readSaved } from "./readSaved.ts";
import { type SaveField, type SaveFields, startValues } from "./startValues.ts";

const examples: SaveFields = startValues();

/** Lists and maps that hold more than numbers. */
const mixed = new Set<SaveField>(["_newFreetime", "_todayGetProp", "_nineTAskList", "_moneyTaskRw"]);

/**
 * Turns what a device or a server holds of a field into a value to play with. Undefined when nothing of it can be read.
 * Fields of a later build stay as they are.
 */
export function readField(field: SaveField, value: unknown): unknown {
  if (!Object.hasOwn(examples, field)) return value;
  const read = readSaved<unknown>(value, examples[field]);
  if (field === "_suitProps" && Array.isArray(read)) {
    return examples[field].map((free, slot) => readSaved<unknown>(read[slot], free) ?? free);
  }
  return typeof read === "object" && read !== null && !mixed.has(field) ? onlyNumbers(read) : read;
}

/** A count that is no number would spoil every sum that it enters. */
function onlyNumbers(container: object): unknown {
  const entries = Object.entries(container).map(([key, value]) => [key, readSaved(value, 0)] as const);
  const sound = entries.filter(([, value]) => value !== undefined);
  return Array.isArray(container) ? sound.map(([, value]) => value) : Object.fromEntries(sound);
}

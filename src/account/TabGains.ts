import { AppConfig } from "../core/AppConfig.ts";
import { storage } from "../engine/device/storage.ts";
import { parseJson } from "./parseJson.ts";
import type { SaveField, SaveFields } from "./startValues.ts";

/** By what they are of: the goods' or list member's id, or nothing for a plain number. */
type Amounts = Record<string, number>;

export interface Gain {
  field: SaveField;
  id: string;
  /** Below 0: spent. */
  added: number;
}

/** Fields in which all tabs' changes add up. In the others the last change counts. */
const countedFields: ReadonlySet<SaveField> = new Set<SaveField>([
  "_gold",
  "_diamond",
  "_jetton",
  "_collectMoney",
  "_props",
  "_rolePuzzlePieces",
  "_roleSkins",
  "_monsterSkins",
  "_playerExp",
  "_roleProficiency",
  "_totalHitDownNum",
  "_actGameTimes",
  "_dailyTaskRw",
  "_dailyTaksExpRw",
  "_dailyTaskExp",
  "_moneyTaskRw",
  "_moneyReceivePhase",
  "_LevelTaskRw",
  "_LevelTaskVideoRw",
  "_PartyTaskRw",
  "_nineTaskRw",
  "_dailyFinishTimes",
  "_dailyWinTimes",
  "_dailyHideMode",
  "_dailyPerfectEndOfHideMode",
  "_dailyHideTimes",
  "_dailyStruggleOut",
  "_dailyLitStatueTimes",
  "_dailyRescueTimes",
  "_dailyHuntMode",
  "_dailyKnockDown",
  "_dailySummon",
  "_dailyConvertPuppetTimes",
]);

const prefix = () => `${AppConfig.uniStorageHead}_TAB_`;
const newKey = () => prefix() + Math.random().toString(36).slice(2);
const read = (key: string) => (parseJson(storage.get(key) ?? "{}") ?? {}) as Amounts;

function amountsOf(value: unknown): Amounts {
  if (typeof value === "number") return { "": value };
  return Array.isArray(value) ? Object.fromEntries(value.map((id) => [id, 1])) : { ...(value as Amounts) };
}

function differences(now: Amounts, before: Amounts): [id: string, added: number][] {
  const ids = new Set([...Object.keys(now), ...Object.keys(before)]);
  return [...ids].map((id): [string, number] => [id, (now[id] ?? 0) - (before[id] ?? 0)]).filter(([, added]) => added);
}

/**
 * Two tabs that gain something at the same moment don't know of each other, and the later entry of the save replaces
 * the other's. So each also keeps an entry of its own on the device, with all that it has added, from which the others
 * learn what their copy lacks.
 */
export class TabGains {
  private key = newKey();
  private own: Amounts = {};
  /** The save as it was last looked at, by field. */
  private readonly known = new Map<SaveField, Amounts>();
  /** What is known of the other tabs, by their entries. */
  private readonly seen = new Map<string, Amounts>();

  static isCounted = (field: SaveField): boolean => countedFields.has(field);

  /** False until this tab has gained something that others may not know: then the device's copy counts as it stands. */
  get isKept(): boolean {
    return storage.get(this.key) !== null;
  }

  /** The save was read anew, or replaced as a whole: all tabs go on from what the device holds now. */
  begin(save: SaveFields): void {
    this.news();
    for (const key of storage.keys()) if (key.startsWith(prefix())) storage.remove(key);
    this.remember(save);
  }

  /** Takes the save as it is now for what is known. */
  remember(save: SaveFields): void {
    for (const field of countedFields) this.known.set(field, amountsOf(save[field]));
  }

  /** Called for each field that this tab saves. */
  note(save: SaveFields, field: SaveField): void {
    if (!countedFields.has(field)) return;
    const now = amountsOf(save[field]);
    const added = differences(now, this.known.get(field) ?? {});
    this.known.set(field, now);
    if (!added.length) return;
    if (!this.isKept) [this.key, this.own] = [newKey(), {}];
    for (const [id, amount] of added) this.own[`${field}/${id}`] = (this.own[`${field}/${id}`] ?? 0) + amount;
    storage.set(this.key, JSON.stringify(this.own));
  }

  /** What the other tabs have gained and spent since the last call. */
  news(): Gain[] {
    const others = storage.keys().filter((key) => key.startsWith(prefix()) && key !== this.key);
    return others
      .flatMap((key) => {
        const now = read(key);
        const added = differences(now, this.seen.get(key) ?? {});
        this.seen.set(key, now);
        return added.map(([name, amount]): Gain => {
          const [field, id] = name.split("/");
          return { field: field as SaveField, id, added: amount };
        });
      })
      .filter(({ field }) => countedFields.has(field));
  }
}

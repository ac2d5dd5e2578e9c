import { AppConfig } from "../core/AppConfig.ts";
import { storage } from "../engine/device/storage.ts";
import { parseJson } from "./parseJson.ts";
import type { SaveField, SaveFields } from "./startValues.ts";

/** Amounts by id of goods or list members; plain numbers have the id "". */
type Amounts = Record<string, number>;

export interface Gain {
  field: SaveField;
  id: string;
  /** Negative if it was spent. */
  added: number;
}

/** Fields whose changes are added up across tabs. In other fields the last change wins. */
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
 * Merges the changes of several tabs. When two tabs save a field at once, the later one overwrites the other. Therefore
 * each tab also stores the sum of its own changes, from which the others see what they lack.
 */
export class TabGains {
  private key = newKey();
  private own: Amounts = {};
  /** Amounts of each field at the last comparison. */
  private readonly lastAmounts = new Map<SaveField, Amounts>();
  /** Changes of other tabs that were applied, by their keys. */
  private readonly otherTabs = new Map<string, Amounts>();

  static isCounted = (field: SaveField): boolean => countedFields.has(field);

  /** Whether this tab has stored changes of its own. Else the saved values are right as they are. */
  get isKept(): boolean {
    return storage.get(this.key) !== null;
  }

  /** Restarts from the current save, for all tabs. Called after it was loaded or replaced. */
  reset(save: SaveFields): void {
    this.newGains();
    for (const key of storage.keys()) if (key.startsWith(prefix())) storage.remove(key);
    this.setBase(save);
  }

  /** Takes the current save as the base for further changes. */
  setBase(save: SaveFields): void {
    for (const field of countedFields) this.lastAmounts.set(field, amountsOf(save[field]));
  }

  /** Adds the change of a field. Called for each field that this tab saves. */
  record(save: SaveFields, field: SaveField): void {
    if (!countedFields.has(field)) return;
    const now = amountsOf(save[field]);
    const added = differences(now, this.lastAmounts.get(field) ?? {});
    this.lastAmounts.set(field, now);
    if (!added.length) return;
    if (!this.isKept) [this.key, this.own] = [newKey(), {}];
    for (const [id, amount] of added) this.own[`${field}/${id}`] = (this.own[`${field}/${id}`] ?? 0) + amount;
    storage.set(this.key, JSON.stringify(this.own));
  }

  /** Changes by other tabs since the last call. */
  newGains(): Gain[] {
    const others = storage.keys().filter((key) => key.startsWith(prefix()) && key !== this.key);
    return others
      .flatMap((key) => {
        const now = read(key);
        const added = differences(now, this.otherTabs.get(key) ?? {});
        this.otherTabs.set(key, now);
        return added.map(([name, amount]): Gain => {
          const [field, id] = name.split("/");
          return { field: field as SaveField, id, added: amount };
        });
      })
      .filter(({ field }) => countedFields.has(field));
  }
}

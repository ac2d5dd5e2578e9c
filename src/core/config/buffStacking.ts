import { debugLog } from "../debugLog.ts";
import { EventName } from "../EventName.ts";
import { GlobalEvents } from "../GlobalEvents.ts";
import type { EffectControlRow } from "../tables/effectControl.ts";
import { row } from "./readers.ts";

export interface BuffStackResult {
  /** For each carried buff its id, or null if it is removed; then the new id, if it is added. */
  newBuffList: (number | null)[];
  /** A carried buff that restarts instead of adding the new one. */
  superposed: number | null;
}

const buff = row("buff");
const effectControl = row("effectControl");

const nameOf = (id: number) => buff(id)?.buffName ?? "";
const typeOf = (id: number | null) => (id === null ? undefined : buff(id)?.buffType);

function notify(winner: number, loser: number): void {
  GlobalEvents.instance.event(EventName.BuffTips, [nameOf(winner), nameOf(loser)]);
}

/** The first carried buff of the first type that occurs. */
function firstOfTypes(carried: readonly (number | null)[], types: readonly number[]): number | null {
  for (const type of types) {
    const found = carried.find((id) => typeOf(id) === type);
    if (found !== undefined) return found;
  }
  return null;
}

function removeOthers(carried: readonly number[], rule: EffectControlRow, newId: number): (number | null)[] {
  return carried.map((id) => {
    const type = typeOf(id);
    if (type === undefined) return id;
    if (rule.lowPriority.includes(type)) {
      debugLog("此buff：", id, " 优先级低于新效果的存在，将其剔除！");
      notify(newId, id);
      return null;
    }
    if (!rule.replace.includes(type)) return id;
    debugLog("此buff：", id, " 将其剔除！");
    return null;
  });
}

/** Decides how a new buff and the carried ones affect each other. Changes nothing itself. */
export function getBuffStackResult(carried: readonly number[], newId: number): BuffStackResult {
  const newType = buff(newId)?.buffType;
  const rule = newType === undefined ? undefined : effectControl(newType);
  if (!rule) return { newBuffList: [...carried, newId], superposed: null };

  const blocking = firstOfTypes(carried, rule.highPriority);
  if (blocking !== null) {
    notify(blocking, newId);
    return { newBuffList: [...carried], superposed: null };
  }
  const staying = removeOthers(carried, rule, newId);
  const superposed = firstOfTypes(staying, rule.superposition);
  return { newBuffList: superposed === null ? [...staying, newId] : staying, superposed };
}

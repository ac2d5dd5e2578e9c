/*
 * Turns the player's counted goods into one flat list of backpack slots: wanted kinds are sorted,
 * each count is split at its stacking limit, and the list is padded to full rows.
 */
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { BackpackSlot } from "./BackpackSlot.ts";

/** Least number of slots, and slots per row. */
const LEAST_SLOTS = 24;
const ROW_LENGTH = 6;

/** Returns the goods of the given classes in stacks, followed by empty slots. */
export function stackGoods(isWanted: (backpackSort: number) => boolean): BackpackSlot[] {
  const player = UserData.instance;
  const goods = Object.keys(player.allProps)
    .flatMap((id) => ConfigMgr.instance.getGoodsCfgById(id) ?? [])
    .filter(({ id, backpackSort }) => backpackSort > 0 && isWanted(backpackSort) && player.hasProp(id))
    .sort((a, b) => a.orderInBackpack - b.orderInBackpack || a.id - b.id);
  const slots: BackpackSlot[] = [];
  for (const row of goods) {
    // A limit of 0 or none puts the whole count into one stack.
    const limit = row.upperStackingLimit || Infinity;
    // With a limit of 99, 250 pieces become 99, 99 and 52.
    for (let left = player.getPropNum(row.id); left > 0; left -= limit) {
      slots.push(BackpackSlot.create().fill(row, Math.min(left, limit), slots.length));
    }
  }
  // 24 stacks or fewer give 24 places, 25 give 30.
  const places = Math.max(LEAST_SLOTS, Math.ceil(slots.length / ROW_LENGTH) * ROW_LENGTH);
  return [...slots, ...Array.from({ length: places - slots.length }, () => BackpackSlot.create())];
}

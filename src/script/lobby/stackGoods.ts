import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { BackpackSlot } from "./BackpackSlot.ts";

/** The grid is full with so many places; beyond that it grows by whole rows of them. */
const PLACES = 24;
const ROW = 6;

/** All that the player owns of the wanted classes, in stacks, and empty places after them. */
export function stackGoods(isWanted: (backpackSort: number) => boolean): BackpackSlot[] {
  const player = UserData.instance;
  const goods = Object.keys(player.allProps)
    .flatMap((id) => ConfigMgr.instance.getGoodsCfgById(id) ?? [])
    .filter(({ id, backpackSort }) => backpackSort > 0 && isWanted(backpackSort) && player.hasProp(id))
    .sort((a, b) => a.orderInBackpack - b.orderInBackpack || a.id - b.id);
  const slots: BackpackSlot[] = [];
  for (const row of goods) {
    const limit = row.upperStackingLimit || Infinity;
    for (let left = player.getPropNum(row.id); left > 0; left -= limit) {
      slots.push(BackpackSlot.create().fill(row, Math.min(left, limit), slots.length));
    }
  }
  const places = Math.max(PLACES, Math.ceil(slots.length / ROW) * ROW);
  return [...slots, ...Array.from({ length: places - slots.length }, () => BackpackSlot.create())];
}

import type { RewardEntry } from "../../account/grantRewards.ts";
import { assign } from "../../engine/base/assign.ts";
import { Label } from "../../engine/stage/Label.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import type { MatchRewards } from "../../modes/result/settleMatch.ts";
import { rewardLook } from "../rewards/rewardLook.ts";

/** Pixels: height of a picture, from it to its words, and from one reward to the next. */
const ICON = 42;
const GAP = 8;
const APART = 44;
const WORDS = { fontSize: 23, bold: true, color: "#f3e1a1", valign: "middle" } as const;

function cellOf(entry: RewardEntry, mastery: number): Node2D | undefined {
  const look = rewardLook(entry, mastery);
  if (!look) return undefined;
  const cell = new Node2D();
  const icon = cell.addChild(assign(new Picture(), { skin: look.picture }));
  icon.scaleX = icon.scaleY = ICON / icon.height;
  const left = icon.width * icon.scaleX + GAP;
  const words = cell.addChild(assign(new Label(), { ...WORDS, text: look.text, x: left, height: ICON }));
  return assign(cell, { width: left + words.width, height: ICON, centerY: 0 });
}

/** What a match has brought, in one line: pictures with their words, about the middle of the box. */
export function showEarned(box: Node2D, { arr, deturMastery, granted }: MatchRewards): void {
  const cells = arr.flatMap((entry) => cellOf(granted.exchanged.get(entry) ?? entry, deturMastery) ?? []);
  const length = cells.reduce((sum, { width }) => sum + width + APART, -APART);
  const scale = Math.min(1, box.width / length);
  let x = (box.width - length * scale) / 2;
  for (const cell of cells) {
    box.addChild(assign(cell, { x, scaleX: scale, scaleY: scale }));
    x += (cell.width + APART) * scale;
  }
}

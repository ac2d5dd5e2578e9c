/*
 * Turns the rewards of a match into cells, each an icon with its text, and sets them side by side
 * in the box. The cells are built first because their total width decides both the scale and the
 * start of the line.
 */
import type { RewardEntry } from "../../account/grantRewards.ts";
import { assign } from "../../engine/base/assign.ts";
import { Label } from "../../engine/stage/Label.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import type { MatchRewards } from "../../modes/result/settleMatch.ts";
import { rewardLook } from "../rewards/rewardLook.ts";

/** Pixels. */
const ICON_HEIGHT = 42;
const ICON_GAP = 8;
const REWARD_GAP = 44;
const REWARD_LABEL = { fontSize: 23, bold: true, color: "#f3e1a1", valign: "middle" } as const;

/**
 * Without a look the entry gets no cell, and the caller drops it.
 */
function cellOf(entry: RewardEntry, mastery: number): Node2D | undefined {
  const look = rewardLook(entry, mastery);
  if (!look) return undefined;
  const cell = new Node2D();
  const icon = cell.addChild(assign(new Picture(), { skin: look.picture }));
  // Needs the picture's height right after its skin is set.
  icon.scaleX = icon.scaleY = ICON_HEIGHT / icon.height;
  const left = icon.width * icon.scaleX + ICON_GAP;
  const words = cell.addChild(assign(new Label(), { ...REWARD_LABEL, text: look.text, x: left, height: ICON_HEIGHT }));
  return assign(cell, { width: left + words.width, height: ICON_HEIGHT, centerY: 0 });
}

/** Lists the rewards of a match in one centred line. */
export function showEarned(box: Node2D, { arr, deturMastery, granted }: MatchRewards): void {
  const cells = arr.flatMap((entry) => cellOf(granted.exchanged.get(entry) ?? entry, deturMastery) ?? []);
  // Starting at minus one gap leaves none after the last cell: two cells of 100 give -44 + 144 +
  // 144 = 244.
  const length = cells.reduce((sum, { width }) => sum + width + REWARD_GAP, -REWARD_GAP);
  // Only shrinks a line that is too long, and never enlarges a short one.
  const scale = Math.min(1, box.width / length);
  let x = (box.width - length * scale) / 2;
  for (const cell of cells) {
    box.addChild(assign(cell, { x, scaleX: scale, scaleY: scale }));
    x += (cell.width + REWARD_GAP) * scale;
  }
}

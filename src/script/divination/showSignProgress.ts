import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { changeConstellationsChip } from "./changeConstellationsChip.ts";

interface SignProgress {
  roleIcon: Picture;
  constellationImg: Picture;
  progressFill: Node2D;
  chipCountText: Label;
}

/** Width of the full bar in pixels, and ms to fill it. */
const BAR_WIDTH = 300;
const FILL_TIME = 600;

/** Shows the player's fragments of the current sign's character. Returns the id of the fragment. */
export function showSignProgress(view: SignProgress): number | undefined {
  const sign = changeConstellationsChip();
  if (!sign) return undefined;
  const owned = UserData.instance.getPropNum(sign.goodId);
  const needed = ConfigMgr.instance.getSkinChipsById(sign.goodId)?.exchangeNum ?? Infinity;
  view.roleIcon.skin = Folder.skinIcons + sign.roleBrand;
  view.constellationImg.skin = Folder.commercializeIV + sign.imprintIcon;
  tweens.to(view.progressFill, { width: BAR_WIDTH * Math.min(1, owned / needed) }, FILL_TIME);
  view.chipCountText.text = `${owned}/${needed}`;
  return sign.goodId;
}

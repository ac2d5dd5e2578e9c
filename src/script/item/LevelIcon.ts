import { UserData } from "../../account/UserData.ts";
import { Folder } from "../../core/Folder.ts";
import { LevelIconUI } from "../../ui/item/LevelIconUI.ts";

/** Which lantern stands at a level: by what the player can still get there. */
const lanterns = { claimed: 1, reached: 2, video: 3, locked: 4 } as const;

/** Pixels: the stone and the gift beside it. */
const TOUCH = { x: -10, y: -20, width: 260, height: 140 };
/** The player's own level is written in gold. */
const GOLD = "#ffd45c";

/** One level on the road of levels. */
export class LevelIcon extends LevelIconUI {
  override readonly hitArea = TOUCH;

  show(level: number, state: keyof typeof lanterns, { url }: { url: string }): void {
    this.level_txt.text = `等级${level}`;
    if (level === UserData.instance.getPlayerLevel()) this.level_txt.color = GOLD;
    this.bg.skin = `${Folder.goods}achieve_tasks_flowe_${lanterns[state]}.png`;
    this.rewardMask.visible = state === "claimed";
    this.rewardbg.visible = state !== "claimed";
    this.videoIcon.visible = state === "video";
    this.rewardIcon.skin = url;
    this.redDot.visible = state === "reached";
  }
}

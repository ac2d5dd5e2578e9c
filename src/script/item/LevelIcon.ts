import { UserData } from "../../account/UserData.ts";
import { Folder } from "../../core/Folder.ts";
import { LevelIconUI } from "../../ui/item/LevelIconUI.ts";

/** Number of the lantern picture by the state of a level. */
const lanterns = { claimed: 1, reached: 2, video: 3, locked: 4 } as const;

/** Covers stone and gift, in pixels. */
const TOUCH_AREA = { x: -10, y: -20, width: 260, height: 140 };
const CURRENT_LEVEL_COLOUR = "#ffd45c";

/** Level with its gift on the level path. */
export class LevelIcon extends LevelIconUI {
  override readonly hitArea = TOUCH_AREA;

  show(level: number, state: keyof typeof lanterns, { url }: { url: string }): void {
    this.level_txt.text = `等级${level}`;
    if (level === UserData.instance.getPlayerLevel()) this.level_txt.color = CURRENT_LEVEL_COLOUR;
    this.bg.skin = `${Folder.goods}achieve_tasks_flowe_${lanterns[state]}.png`;
    this.rewardMask.visible = state === "claimed";
    this.rewardbg.visible = state !== "claimed";
    this.videoIcon.visible = state === "video";
    this.rewardIcon.skin = url;
    this.redDot.visible = state === "reached";
  }
}

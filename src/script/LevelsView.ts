import { platform } from "../account/platform.ts";
import { Folder } from "../core/Folder.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { timer } from "../engine/time/timer.ts";
import { LevelsViewUI } from "../ui/view/LevelsViewUI.ts";
import { bindWayBack } from "./buttons/bindWayBack.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import type { LevelPanelItem } from "./item/LevelPanelItem.ts";

/** Least time between two presses of a tab, in ms. */
const TAB_INTERVAL = 100;

/** Level rewards, and on channels with adverts also the bounty tasks. */
export class LevelsView extends LevelsViewUI {
  declare road: LevelPanelItem;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    bindWayBack(this, this.quitBtn, ScreenTable.LevelsView, false);
    this.bountyTab.visible = platform.showsAdverts;
    this.regClick(this.bountyTab, this.changeSide, false, TAB_INTERVAL);
    // The size is known in the next tick.
    timer.callLater(this, () => this.road.focusCurrentLevel());
  }

  private changeSide(): void {
    const showsBounties = (this.bounties.visible = !this.bounties.visible);
    this.road.visible = !showsBounties;
    this.bountyTabImage.skin = `${Folder.commercializeIV}task_tab_bounty_${showsBounties ? 1 : 2}.png`;
  }
}

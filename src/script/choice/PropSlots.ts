import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { TweenTimeline } from "../../core/TweenTimeline.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { SelRoleViewUI } from "../../ui/view/SelRoleViewUI.ts";
import type { BackpackSlot } from "../lobby/BackpackSlot.ts";
import { carriedProps } from "./carriedProps.ts";
import { PropPicker } from "./PropPicker.ts";

/** Blinking of the hint: ms from one extreme to the other, and least opacity. */
const BLINK_TIME = 2000;
const LEAST_ALPHA = 0.45;

/** Three slots for props on the selection screen. They are empty whenever it opens. */
export class PropSlots {
  private readonly picker: PropPicker;

  constructor(private readonly view: SelRoleViewUI) {
    UserData.instance.resetSuitProps();
    const frames = [view.propSlot1, view.propSlot2, view.propSlot3];
    const crosses = [view.close_btn1, view.close_btn2, view.propRemoveBtn3];
    for (const frame of frames) view.regClick(frame, () => this.openPicker());
    for (const [place, cross] of crosses.entries()) view.regClick(cross, () => this.put("", place));
    this.picker = new PropPicker(
      view,
      (entry) => this.take(entry),
      () => this.refresh(),
    );
    this.refresh();
    TweenTimeline.once(view.propHint, { loop: true })
      .to({ alpha: LEAST_ALPHA }, BLINK_TIME)
      .to({ alpha: 1 }, BLINK_TIME);
  }

  openPicker(): void {
    this.view.propPicker.visible = true;
    this.teach();
    // Skip the last step of the tutorial, which asks for a prop.
    if (!carriedProps.hasAny()) this.teach();
  }

  /** Closes the list after a touch beside it, except in the tutorial, whose last step needs it. */
  leavePicker(): void {
    if (!UIManager.findUI(ScreenTable.GuidePropView)) this.view.propPicker.visible = false;
  }

  private take(entry: BackpackSlot): void {
    this.view.propPicker.visible = false;
    const place = UserData.instance.getEmptySuitPropIndex();
    if (place < 0) return UIManager.showTips("最多只能携带三件道具");
    this.put(entry.getPropKey(), place);
    SoundMgr.instance.playSoundByName("rewardProp");
    this.teach();
  }

  private put(key: string, place: number): void {
    UserData.instance.replaceSuitProps(key, place);
    this.refresh();
  }

  private refresh(): void {
    const { view } = this;
    const icons = [view.propIcon1, view.propIcon2, view.propIcon3];
    const pluses = [view.plus_img1, view.plus_img2, view.plus_img3];
    const crosses = [view.close_btn1, view.close_btn2, view.propRemoveBtn3];
    for (const [place, id] of carriedProps.ids().entries()) {
      icons[place].visible = crosses[place].visible = id !== undefined;
      pluses[place].visible = id === undefined;
      if (id !== undefined) icons[place].skin = ConfigMgr.instance.getGoodsImageUrlById(id);
    }
    // Hidden in the tutorial.
    view.propHint.visible = !UserData.instance.isHideModeFirst && carriedProps.hasAny();
    this.picker.refresh();
  }

  /** Leads the tutorial, if there is one, to its next step. */
  private teach(): void {
    GlobalEvents.instance.event(EventName.GuideProp);
  }
}

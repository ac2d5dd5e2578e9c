import { gatePass } from "../account/gatePass.ts";
import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { UseItemTipViewUI } from "../ui/view/UseItemTipViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { isHider } from "../core/isHider.ts";
import { watchVideo } from "./rewards/watchVideo.ts";

const NEED = 1;
/** Arguments of `suc`. */
const Way = { video: 1, item: 2 } as const;
/** Vertical offset on the Quellin channel, in pixels. */
const QUELLIN_OFFSET = -86;
/** The id of a trial card begins with the id of its skin. */
const skinOf = (card: number) => ConfigMgr.instance.getSkinCfgById(String(card).slice(0, 6));

/** Offers to use a trial card or gate pass, or to watch a video if the player has none. */
export class UseItemTipView extends UseItemTipViewUI {
  /** `suc` is called with 1 after a video and 2 after an item was used; it must grant the trial. */
  declare dataSource: { targetSkinId: number; suc?: (way: number) => void };

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    if (platform.isQuellin) this.contentBox.centerY = QUELLIN_OFFSET;
    bindCloseButton(this, this.exitBtn, ScreenTable.UseItemTipView);
    this.regClick(this.btn_Ok, this.useItem);
    this.regClick(this.videoBtn, this.useVideo);
    this.showItem();
    // Scaled like the dialog on narrow stages.
    this.contentBox.addChild(this.fragmentTip);
    CommonUtils.showDialog(this.contentBox);
  }

  private get isPass(): boolean {
    return this.dataSource.targetSkinId === gatePass;
  }

  private showItem(): void {
    const { targetSkinId: id } = this.dataSource;
    const have = UserData.instance.getPropNum(id);
    const skin = this.isPass ? undefined : skinOf(id);
    const fragments = have ? skin?.ticketTryOutRewardNum : skin?.adTryOut && skin.adTryOutRewardNum;
    this.itemName.text = ConfigMgr.instance.getGoodsLogicNameById(id);
    this.icon.skin = ConfigMgr.instance.getGoodsImageUrlById(id);
    this.lab_have.text = String(have);
    this.needCount.text = String(NEED);
    this.extraBtn.visible = false;
    this.needRow.visible = this.btn_Ok.visible = have > 0;
    // Every hider can be tried for a video, but only some hunters.
    this.videoBtn.visible = !have && (this.isPass || isHider(id) || skin?.adTryOut === true);
    this.fragmentTip.visible = Boolean(fragments) && (have > 0 || !platform.isQuellin);
    if (have) this.try_tip.text = "使用体验卡可以获得角色碎片哦";
  }

  private useItem(): void {
    const { targetSkinId } = this.dataSource;
    if (!UserData.instance.hasProp(targetSkinId)) return;
    if (!this.isPass) UserData.instance.reduceProp(targetSkinId, NEED);
    this.succeed(Way.item);
  }

  private async useVideo(): Promise<void> {
    if (!(await watchVideo())) return;
    if (this.isPass) UserData.instance.addProp(gatePass, 1);
    this.succeed(Way.video);
  }

  private succeed(way: number): void {
    UIManager.closeUI(ScreenTable.UseItemTipView);
    this.dataSource.suc?.(way);
  }
}

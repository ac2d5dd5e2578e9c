import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { PropId } from "../../framework/records/PropId.ts";
import { packProps } from "../build/packProps.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

/** How the effect of a prop is called, where it doesn't have the prop's name. */
const EFFECTS: Readonly<Record<number, string>> = {
  [PropId.StealthPotion]: "潜行效果",
  [PropId.Mask]: "隐身效果",
  [PropId.Doll]: "替身玩偶",
  [PropId.Mirror]: "幻象魔镜",
};

const CANNOT = "当前无法使用道具";

/** What the player carries, and using it. */
export class PropButtons extends PlayerButtons {
  unpack(): void {
    packProps(this.match);
    this.bind();
  }

  /** Shows what is carried; a press uses it. */
  bind(): void {
    const { match, player } = this;
    const hud = match.gameViewMgr;
    hud.setPropGridNum(player.propSystem.totalMaxPropNum);
    hud.setPropBtnClick((slot) => this.onPropBtnClick(slot));
    hud.updatePropBox(player.propSystem.suitPropEntities);
  }

  private onPropBtnClick(slot: number): void {
    const { player, orders, match } = this;
    if (this.waitsToStand(() => this.onPropBtnClick(slot))) return;
    const record = player.propSystem.suitPropEntities[slot]?.skillData;
    const id = record?.skillCfg?.id;
    if (!record || id === undefined) return;
    const running = orders.get("SelSkill");
    const isActing = running ? !running.isEffect : orders.isActing;
    if (this.refuses(CANNOT)) return;
    if (isActing || this.isBusy) return match.screens.showTips(`${CANNOT}：你手上正忙`);
    if (running) player.mind.reset();
    const works = id === PropId.HealthPotion ? player.attrSystem.isFullHp() : player.attrSystem.hasBuff(id);
    if (works) match.screens.showTips(this.refusal(id));
    else orders.give("SelSkill", record.clone());
  }

  private refusal(id: number): string {
    if (id === PropId.HealthPotion) return "生命值已满，无需使用";
    return `当前已有${EFFECTS[id] ?? `${ConfigMgr.instance.getPropCfgById(id)!.name}效果`},请稍后再使用`;
  }

  private get isBusy(): boolean {
    const { orders } = this;
    const { isHide, isControlMachine } = this.player.stateSystem;
    return orders.hides || !!(orders.get("TargetMahine") ?? orders.get("PickProp")) || isHide || isControlMachine;
  }
}

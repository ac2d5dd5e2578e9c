import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { PropId } from "../../framework/records/PropId.ts";
import { packProps } from "../build/packProps.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

/** Names of props' effects that differ from the props' names. */
const EFFECT_NAMES: Readonly<Record<number, string>> = {
  [PropId.StealthPotion]: "潜行效果",
  [PropId.Mask]: "隐身效果",
  [PropId.Doll]: "替身玩偶",
  [PropId.Mirror]: "幻象魔镜",
};

const CANNOT = "当前无法使用道具";

/** Buttons for the player's props. */
export class PropButtons extends PlayerButtons {
  unpack(): void {
    packProps(this.match);
    this.bind();
  }

  /** Shows the props, and connects their buttons. */
  bind(): void {
    const { match, player } = this;
    const hud = match.gameViewMgr;
    hud.setPropGridNum(player.propSystem.totalMaxPropNum);
    hud.setPropBtnClick((slot) => this.onPropBtnClick(slot));
    hud.updatePropBox(player.propSystem.suitPropEntities);
  }

  private onPropBtnClick(slot: number): boolean {
    const { player, orders, match } = this;
    const record = player.propSystem.suitPropEntities[slot]?.skillData;
    const id = record?.skillCfg?.id;
    if (!record || id === undefined || this.refuses(CANNOT)) return false;
    const refusal = this.refusal(id);
    if (refusal) {
      match.screens.showTips(refusal);
      return false;
    }
    if (orders.get("SelSkill")) player.mind.reset();
    orders.give("SelSkill", record.clone());
    return true;
  }

  private refusal(id: number): string | undefined {
    const { player, orders } = this;
    const running = orders.get("SelSkill");
    const isActing = running ? !running.isEffect : orders.isActing;
    if (isActing || this.isBusy) return CANNOT;
    if (id === PropId.HealthPotion) return player.attrSystem.isFullHp() ? "生命值已满，无需使用" : undefined;
    if (!player.attrSystem.hasBuff(id)) return undefined;
    return `当前已有${EFFECT_NAMES[id] ?? `${ConfigMgr.instance.getPropCfgById(id)!.name}效果`},请稍后再使用`;
  }

  private get isBusy(): boolean {
    const { orders } = this;
    const { isHide, isControlMachine } = this.player.stateSystem;
    return orders.hides || !!(orders.get("TargetMahine") ?? orders.get("PickProp")) || isHide || isControlMachine;
  }
}

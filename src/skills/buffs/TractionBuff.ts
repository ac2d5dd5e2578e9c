import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BuffTraction } from "./BuffTraction.ts";

/** Length of the chain's model, in metres. */
const CHAIN_LENGTH = 2.2;

/** A fallen hider that a catcher tows on a chain. */
export class TractionBuff extends BuffTraction {
  private chain: Node3D | undefined;
  private hook: Node3D | undefined;

  override enter(): void {
    super.enter();
    const { originEntity, mapMgr } = this;
    const { stateSystem } = originEntity;
    stateSystem.TractionOther = true;
    this.undo(() => (stateSystem.TractionOther = false));
    const [hand, chest] = this.ends();
    const [chain, hook] = [
      mapMgr.showEffectByKey("ef_boss_tow_01", hand),
      mapMgr.showEffectByKey("ef_boss_tow_02", chest),
    ];
    this.chain = chain;
    this.hook = hook;
    this.undo(() => {
      mapMgr.fadeEffect(chain);
      mapMgr.fadeEffect(hook);
      this.chain = this.hook = undefined;
    });
    this.stretch();
  }

  override update(): void {
    super.update();
    this.stretch();
  }

  protected override get breakDistance(): number {
    return ConfigMgr.instance.getGlobalCfg().tractionBreakDistance.value;
  }

  protected override breakOff(): void {
    super.breakOff();
    if (this.originEntity.isMainRole) GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "牵引中断");
  }

  protected override holds(): boolean {
    const { stateSystem, transform } = this.targetEntity;
    if (!stateSystem.isFall || !super.holds()) return false;
    const height = Math.abs(transform.position.y - this.originEntity.transform.position.y);
    return height < ConfigMgr.instance.getGlobalCfg().tractionBreakHeight.value;
  }

  /** Both ends of the chain: the catcher's hand and the hider's chest. */
  private ends(): [hand: Vector3, chest: Vector3] {
    const [catcher, victim] = [this.originEntity, this.targetEntity];
    const hand = (catcher.handPoint ?? catcher.model).transform.position;
    return [hand, (victim.chestPoint ?? victim.model).transform.position];
  }

  private stretch(): void {
    const { chain, hook } = this;
    if (!chain || !hook) return;
    const [hand, chest] = this.ends();
    chain.transform.position = hand;
    hook.transform.position = chest;
    const length = hand.distanceTo(chest);
    if (length < 0.01) return;
    // The model extends against its `forward`.
    chain.transform.lookAt(hand.clone().multiplyScalar(2).sub(chest));
    chain.transform.localScale = { x: 1, y: 1, z: length / CHAIN_LENGTH };
  }
}

import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BuffTraction } from "./BuffTraction.ts";

/** Metres that a tow bridges upwards or downwards, and those that the chain's model is long. */
const MOST_HEIGHT = 2;
const CHAIN_LENGTH = 2.2;

/** Dragged along the floor by a catcher, on a chain from its hand to the victim's chest. */
export class TractionBuff extends BuffTraction {
  protected override readonly limit = ConfigMgr.instance.getGlobalCfg().tractionBreakDistance.value;
  private chain: Node3D | undefined;
  private hook: Node3D | undefined;

  override enter(): void {
    super.enter();
    const { originEntity, mapMgr } = this;
    const { stateSystem } = originEntity;
    stateSystem.TractionOther = true;
    this.undo(() => (stateSystem.TractionOther = false));
    const [hand, chest] = this.ends();
    const [chain, hook] = [mapMgr.showEffectByKey("ef_boss_tow_01", hand), mapMgr.showEffectByKey("ef_boss_tow_02", chest)];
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

  protected override breakOff(): void {
    super.breakOff();
    if (this.originEntity.isMainRole) GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "牵引中断");
  }

  protected override holds(): boolean {
    const { stateSystem, transform } = this.targetEntity;
    if (!stateSystem.isDown || !super.holds()) return false;
    return Math.abs(transform.position.y - this.originEntity.transform.position.y) < MOST_HEIGHT;
  }

  /** The catcher's hand, and the victim's chest. */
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
    // The model lies behind its `forward`.
    chain.transform.lookAt(hand.clone().multiplyScalar(2).sub(chest));
    chain.transform.localScale = { x: 1, y: 1, z: length / CHAIN_LENGTH };
  }
}

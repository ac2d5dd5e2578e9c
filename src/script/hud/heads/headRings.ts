import { EventName } from "../../../core/EventName.ts";
import type { UIBaseView } from "../../../core/UIBaseView.ts";
import type { Label } from "../../../engine/stage/Label.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Picture } from "../../../engine/stage/Picture.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import type { Tween } from "../../../engine/time/TweenQueue.ts";
import { tweens } from "../../../engine/time/tweens.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { drawPie, type PieShape } from "../drawPie.ts";
import { ringOf } from "./ringOf.ts";
import { writeWithin } from "../writeWithin.ts";
import { tellName } from "./tellName.ts";

const SLOTS = [1, 2, 3, 4] as const;
type Slot = (typeof SLOTS)[number];

interface RingParts
  extends
    UIBaseView,
    Record<`icon${Slot}` | `proImg${Slot}` | `stateIcon${Slot}` | `stateIconMask${Slot}`, Picture>,
    Record<`maskSp${Slot}`, Node2D>,
    Record<`lab_playerName${Slot}`, Label> {}

/** Geometry and full-health picture of a slot. */
interface FirstSlot {
  pie: PieShape;
  full: string;
}

const SMALL: FirstSlot = {
  pie: { x: 31.5, y: 31.5, radius: 32 },
  full: "gameiii/game_avatar_blood_bar_2_lv.png",
};

/** Times in ms. */
const HEALTH_TWEEN = 400;
const HEAD_FADE = 1500;
const HEAD_DELAY = 133;

/** Pixels. */
const NAME_WIDTH = 92;

/** Degrees drawn for an empty ring. */
const EMPTY_RING = 1;

function conditionOf({ stateSystem: { isDead, isClear, isFall } }: GameEntity): string {
  if (isDead) return "gameiii/game_condition_puppet.png";
  if (isClear) return "gameiii/game_condition_escape.png";
  return isFall ? "gameiii/game_condition_fall.png" : "";
}

const healthOf = ({ roleData: { HP, MaxHP } }: GameEntity) => Math.max(0, HP / (MaxHP || 1));

/** Mixin for a row of head icons with health rings. It updates itself. Names appear for a while after a change. */
export function headRings<Layout extends ViewClass<RingParts>>(Layout: Layout, first: FirstSlot = SMALL) {
  return class HeadRings extends Layout {
    playerEntities: readonly GameEntity[] = [];
    /** Shown health by slot, from 0 to 1. */
    private readonly health = SLOTS.map(() => ({ value: 0 }));
    private changes: (Tween | undefined)[] = [];

    /** Fills the slots with the hiders of a match. */
    init(hiders: readonly GameEntity[]): void {
      this.stop();
      this.playerEntities = hiders;
      for (const slot of SLOTS) this.fill(slot, hiders[slot - 1]);
    }

    /** Fades the heads in one after another, then fills their rings. */
    showAni(): void {
      this.stop();
      for (const [slot, hider] of this.taken) {
        const icon = this[`icon${slot}`];
        icon.alpha = 0;
        this.draw(slot, 0);
        tweens.to(icon, { alpha: 1 }, HEAD_FADE, { delay: slot * HEAD_DELAY, onDone: () => this.change(slot, hider) });
      }
      this.visible = true;
    }

    refresh(hider: GameEntity): void {
      const slot = SLOTS[this.playerEntities.indexOf(hider)];
      if (!slot) return;
      this.change(slot, hider);
      const condition = conditionOf(hider);
      if (condition !== this[`stateIcon${slot}`].skin) tellName(this[`lab_playerName${slot}`], this.nameLabels);
      this[`stateIcon${slot}`].skin = condition;
      this[`stateIconMask${slot}`].visible = condition !== "";
    }

    protected override onAwake(): void {
      super.onAwake();
      this.regEvent(EventName.UpdateHeadIcon, this.refresh);
    }

    protected override onDestroy(): void {
      super.onDestroy();
      this.stop();
    }

    private get nameLabels(): Label[] {
      return SLOTS.map((slot) => this[`lab_playerName${slot}`]);
    }

    private get taken(): [Slot, GameEntity][] {
      return SLOTS.flatMap((slot) => {
        const hider = this.playerEntities[slot - 1];
        return hider?.roleData ? [[slot, hider]] : [];
      });
    }

    private fill(slot: Slot, hider: GameEntity | undefined): void {
      const taken = Boolean(hider?.roleData);
      const [icon, name] = [this[`icon${slot}`], this[`lab_playerName${slot}`]];
      icon.visible = name.visible = this[`proImg${slot}`].visible = this[`stateIcon${slot}`].visible = taken;
      this[`stateIconMask${slot}`].visible = false;
      this[`stateIcon${slot}`].skin = "";
      if (!hider?.roleData) return;
      icon.skin = hider.roleData.headIconUrl;
      icon.alpha = 1;
      name.alpha = 0;
      writeWithin(name, hider.roleData.getName(), NAME_WIDTH);
      this.draw(slot, healthOf(hider));
    }

    private change(slot: Slot, hider: GameEntity): void {
      const health = this.health[slot - 1];
      const running = this.changes[slot - 1];
      if (running) tweens.stop(running);
      const onStep = () => this.draw(slot, health.value);
      if (healthOf(hider) < health.value) tellName(this[`lab_playerName${slot}`], this.nameLabels);
      this.changes[slot - 1] = tweens.to(health, { value: healthOf(hider) }, HEALTH_TWEEN, { onStep });
    }

    private draw(slot: Slot, share: number): void {
      const { pie, full } = slot === 1 ? first : SMALL;
      const ring = this[`proImg${slot}`];
      this.health[slot - 1].value = share;
      drawPie(this[`maskSp${slot}`], pie, 0, Math.max(EMPTY_RING, share * 360));
      ring.visible = share > 0;
      ring.skin = ringOf(share, full);
      // A ring that starts to fill is empty, too, but its hider isn't.
      this[`icon${slot}`].gray = share <= 0 && healthOf(this.playerEntities[slot - 1]) <= 0;
    }

    private stop(): void {
      for (const change of this.changes) if (change) tweens.stop(change);
      for (const part of [...SLOTS.map((slot) => this[`icon${slot}`]), ...this.nameLabels]) tweens.stopAll(part);
      this.changes = [];
    }
  };
}

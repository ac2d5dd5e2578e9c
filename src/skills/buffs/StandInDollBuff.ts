import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { roomAhead } from "../roomAhead.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Distance between the doll and its owner, in metres. */
const DOLL_DISTANCE = 0.8;
const WALL_PROBE = { height: 0.4, reach: 1.5, gap: 0.5 };
const END_EFFECT_DELAY = 100; // ms
const END_EFFECT_TIME = 3000; // ms

/** Stand-in doll: its owner, when knocked down, gets up where the doll stands, which ends the buff. */
export class StandInDollBuff extends BuffDataBase {
  /** Undefined when the buff has ended. */
  doll: Node3D | undefined;

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    this.soundAtEnd();
    this.undo(() => matchTimer.once(END_EFFECT_DELAY, this, this.showEnd));
    this.placeDoll();
  }

  private placeDoll(): void {
    const { id } = this.cfg;
    const { rotation, rotationEuler } = this.targetEntity.transform;
    const place = this.placeAhead();
    const { mapMgr } = this;
    const doll = mapMgr.showEffectByName(...effectOf.skillRelease(id), place, rotation);
    if (!doll) return;
    const glow = mapMgr.showEffectInRootByName(...effectOf.skillPerform(id), place, doll, -1, rotationEuler);
    this.doll = doll;
    this.undo(() => {
      this.doll = undefined;
      mapMgr.fadeEffect(glow);
      mapMgr.fadeEffect(doll);
    });
  }

  private placeAhead(): Vector3 {
    const { position, forward } = this.targetEntity.transform;
    const direction = forward.negate();
    const place = position.addScaledVector(direction, roomAhead(position, direction, WALL_PROBE) ?? DOLL_DISTANCE);
    return place.setY(floorUnder(place) ?? place.y);
  }

  private showEnd(): void {
    this.attach(...effectOf.buffEnd(this.cfg.id), 0, END_EFFECT_TIME);
  }
}

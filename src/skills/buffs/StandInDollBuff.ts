import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { roomAhead } from "../roomAhead.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Metres before its owner, and before a wall. */
const DISTANCE = 0.8;
const LOOK = { height: 0.4, reach: 1.5, gap: 0.5 };
/** ms */
const END_DELAY = 100;
const END_LIFE = 3000;

/** A doll stands in the castle in place of its owner: who is knocked down gets up where it stands, and ends the buff. */
export class StandInDollBuff extends BuffDataBase {
  /** Gone when the buff has ended. */
  doll: Node3D | undefined;

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    this.soundAtEnd();
    this.undo(() => matchTimer.once(END_DELAY, this, this.showEnd));
    this.placeDoll();
  }

  private placeDoll(): void {
    const { id } = this.cfg;
    const { rotation, rotationEuler } = this.targetEntity.transform;
    const place = this.placeAhead();
    const { mapMgr } = this;
    const doll = mapMgr.showEffectByName(...effectOf.skillRelease(id), place, rotation);
    if (!doll) return;
    const shine = mapMgr.showEffectInRootByName(...effectOf.skillPerform(id), place, doll, -1, rotationEuler);
    this.doll = doll;
    this.undo(() => {
      this.doll = undefined;
      mapMgr.fadeEffect(shine);
      mapMgr.fadeEffect(doll);
    });
  }

  private placeAhead(): Vector3 {
    const { position, forward } = this.targetEntity.transform;
    const way = forward.negate();
    const place = position.addScaledVector(way, roomAhead(position, way, LOOK) ?? DISTANCE);
    return place.setY(floorUnder(place) ?? place.y);
  }

  private showEnd(): void {
    this.attach(...effectOf.buffEnd(this.cfg.id), 0, END_LIFE);
  }
}

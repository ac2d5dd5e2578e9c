import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { wallAhead } from "../wallAhead.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Metres before its owner; how far a wall is looked for, from which height, and the room left before it. */
const DISTANCE = 0.8;
const REACH = 1.5;
const HEIGHT = 0.4;
const ROOM = 0.5;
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
    const { instance: tables } = ConfigMgr;
    const { id } = this.cfg;
    const { rotation, rotationEuler } = this.targetEntity.sp!.transform;
    const place = this.placeAhead();
    const { mapMgr } = this;
    const doll = mapMgr.showEffectByName(
      tables.getSkillReleaseEffectNameById(id),
      tables.getSkillReleaseEffectUrlById(id),
      place,
      rotation,
    );
    if (!doll) return;
    const [name, path] = [tables.getSkillperformEffectNameById(id), tables.getSkillperformEffectUrlById(id)];
    const shine = mapMgr.showEffectInRootByName(name, path, place, doll, -1, rotationEuler);
    this.doll = doll;
    this.undo(() => {
      this.doll = undefined;
      mapMgr.fadeEffect(shine);
      mapMgr.fadeEffect(doll);
    });
  }

  private placeAhead(): Vector3 {
    const { position, forward } = this.targetEntity.sp!.transform;
    const way = forward.negate();
    const eye = position.clone();
    eye.y += HEIGHT;
    const wall = wallAhead(eye, way, REACH);
    const place = position.addScaledVector(way, wall ? wall.distanceTo(position) - ROOM : DISTANCE);
    return place.setY(floorUnder(place) ?? place.y);
  }

  private showEnd(): void {
    const { instance: tables } = ConfigMgr;
    this.attach(tables.getBuffEndEffectName(this.cfg.id), tables.getbuffEndEffectUrlById(this.cfg.id), 0, END_LIFE);
  }
}

import { fixedVector } from "../../src/engine/space/fixedVector.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { setHidden } from "../../src/ai/hiding/setHidden.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { faceAlong } from "../../src/framework/geometry/faceAlong.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import { standingMind } from "../duels/standingMind.ts";
import type { StartedMatch } from "../startMatch.ts";
import { cameraPlaces } from "./cameraPlaces.ts";
import { type CameraScene, cameraScenes, type Deed } from "./cameraScenes.ts";
import { Thumb } from "./Thumb.ts";

/** Skill of a catcher's common blow. */
const BLOW = 200101;
const DEGREES = 180 / Math.PI;
/** Heights of the floors, in metres. */
const STOREYS = [0, 6.33];
/** Place of characters that aren't in the scene. */
const AWAY = fixedVector(0, 0, -60);
/** Distance from a hide point within which a character hides in it, in metres. */
const BESIDE = 1.5;
/** Speed of a fleeing character, in metres a second. */
const RUN = 4.2;
/** Time in which the camera comes to rest, in ticks. */
const REST = 40;

type Scene = Omit<CameraScene, "side">;

/** Plays scenes: the player does as told, and all others stand still. */
export class CameraStage {
  private readonly thumb: Thumb;

  constructor(private readonly started: StartedMatch) {
    this.thumb = new Thumb(started.match);
  }

  /** Waits until the player can move. */
  async open(): Promise<void> {
    const { match, game } = this.started;
    for (const entity of match.allEntities) {
      if (!entity.isMainRole && !match.CallRobotCampEntities.includes(entity)) think(entity, standingMind(entity));
    }
    while (!(game.mode as CastlePattern).isGameStarted) await ticks.step();
    await ticks.step(REST);
  }

  /** Plays one of `cameraScenes` or `cameraPlaces`. `onTick` gets the time since its beginning, in ms. */
  async play(name: string, onTick: (ms: number) => Promise<void> | void): Promise<void> {
    const scene = cameraScenes[name] ?? cameraPlaces[name];
    await this.prepare(scene);
    let ms = 0;
    for (const deed of scene.deeds) {
      if (deed.blow) this.strike();
      if (deed.strikes) this.started.hud.press("setAttkBtnClick");
      if (deed.presses) this.started.hud.press(deed.presses);
      if (deed.comesOut) this.comeOut();
      for (const end = ms + deed.ms; ms < end; ms += 1000 / 60) {
        this.act(deed);
        if (scene.flees) this.flee(scene, ms);
        if (scene.chases) this.chase(scene.chases);
        await ticks.step();
        await onTick(ms);
      }
    }
    this.push(0, 0);
  }

  private async prepare({ at, storey = 0, look, other, hides = false, isWeak = false }: Scene): Promise<void> {
    const { match } = this.started;
    const { roleEntity: me, mapMgr } = match;
    me.transform.position = new Vector3(at[0], STOREYS[storey], at[1]);
    me.transform.rotationEuler = new Vector3(0, look, 0);
    mapMgr.cameraScript.setTarget(me.model, match.isPattern(PatternType.CatcherIII) ? "boss" : "role", true, false);
    mapMgr.cameraScript.setCameraPos(180 - look, 10);
    for (const one of this.others()) one.transform.position = AWAY;
    if (other) {
      const [one] = this.others();
      one.transform.position = new Vector3(other[0], STOREYS[storey], other[1]);
      const way = me.transform.position.sub(one.transform.position);
      one.transform.rotationEuler = new Vector3(0, Math.atan2(way.x, way.z) * DEGREES, 0);
      setHidden(one, hides);
      this.settle(one, hides);
      one.attrSystem.healthPoint = isWeak ? 1 : one.attrSystem.attrCfg.healthPoint;
    }
    this.push(0, 0);
    await ticks.step(REST);
  }

  /** Gives the nearest hide point to a character that hides. */
  private settle({ _index, transform }: GameEntity, hides: boolean): void {
    const { hidePoints, hidePointMStates } = this.started.match;
    for (const state of hidePointMStates) state.release(_index);
    const inside = hidePoints.find(({ checkPos }) => checkPos.distanceTo(transform.position) < BESIDE);
    if (!hides || !inside) return;
    hidePointMStates[inside._index].addUsedBy(_index);
    faceAlong(transform, inside.camera.transform.forward.negate());
  }

  private comeOut(): void {
    const [one] = this.others();
    setHidden(one, false);
    this.settle(one, false);
    one.transform.rotationEuler = new Vector3(0, 180, 0);
  }

  /** Lets the other character run along the view, in a wavy line. */
  private flee({ look }: Scene, ms: number): void {
    const [one] = this.others();
    const heading = (look + 25 * Math.sin(ms / 500)) / DEGREES;
    one.transform.position = one.transform.position.add(
      new Vector3(Math.sin(heading), 0, Math.cos(heading)).multiplyScalar(RUN / 60),
    );
    one.transform.rotationEuler = new Vector3(0, heading * DEGREES, 0);
  }

  private chase(metres: number): void {
    const [one] = this.others();
    const way = this.started.match.roleEntity.transform.position.sub(one.transform.position);
    one.transform.rotationEuler = new Vector3(0, Math.atan2(way.x, way.z) * DEGREES, 0);
    one.transform.position = one.transform.position.addScaledVector(way, Math.max(0, 1 - metres / way.length()));
  }

  private others(): GameEntity[] {
    const { match } = this.started;
    return match.isPattern(PatternType.CatcherIII) ? match.playerCampEntities : match.monsterCampEntities;
  }

  private act({ stick, to, turns, finger }: Deed): void {
    const { match } = this.started;
    const { cameraScript } = match.mapMgr;
    if (finger) cameraScript.onCameraRoate((finger / 60) * fingerPixels.yaw, 0);
    if (stick !== undefined) this.push(180 - stick, 1);
    else if (to) {
      const { x, z } = match.roleEntity.transform.position;
      const isThere = Math.hypot(to[0] - x, to[1] - z) < 0.2;
      const heading = Math.atan2(to[0] - x, to[1] - z) * DEGREES;
      this.push(heading - match.keyBoardInput.cameraRtY, isThere ? 0 : 1);
      if (turns) this.thumb.move();
    } else this.push(0, 0);
  }

  private push(degrees: number, strength: number): void {
    this.started.hud.press("addRockerControl", degrees, strength);
  }

  private strike(): void {
    const [one] = this.others();
    const record = skillRecords.ofSkill(BLOW, one)!;
    this.started.match.roleEntity.skillSystem.beAttack(record);
  }
}

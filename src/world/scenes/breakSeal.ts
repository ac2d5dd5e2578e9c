import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import { yawOf } from "../camera/yawOf.ts";
import type { Match } from "../Match.ts";
import { mayPlay } from "./mayPlay.ts";

/** Point of the gate that players look at. */
const GATE_CENTRE = fixedVector(0, 1.5, 0);
/** Distance within which the view of a player at the gate doesn't turn, in metres. */
const GATE_DISTANCE = 5;
/** Duration of the film in ms. */
const FILM_TIME = 1600;
/** Time until the seal breaks, in ms. */
const BREAK_TIME = 400;

/** Lets a hider stand, unless it lies or hides. */
function stand(hider: GameEntity): void {
  const { isFall, isAbsorb, isHide } = hider.stateSystem;
  if (!isFall && !isAbsorb && !isHide) hider.playAni(AnimationTable.role.stand);
}

/** Lets the hidden player come out. */
function driveOut({ hiderEntities: [first] }: Match): void {
  if (first?.stateSystem.isHide) GlobalEvents.instance.event(EventName.TIME_OFF_BYHIDE);
}

/** Pauses all characters. Returns the hunters that have to continue afterwards. */
function holdStill({ monsterCampEntities, hiderEntities }: Match): readonly GameEntity[] {
  const hunters = monsterCampEntities.filter(({ isPause }) => !isPause);
  for (const hunter of hunters) hunter.setPause(true);
  for (const hider of hiderEntities) {
    hider.setPause(true);
    stand(hider);
  }
  return hunters;
}

function goOn(match: Match, hunters: readonly GameEntity[]): void {
  for (const hunter of hunters) hunter.setPause(false);
  driveOut(match);
  for (const hider of match.hiderEntities) {
    if (hider.stateSystem.isOut) continue;
    // Hidden ones get visible when they come out.
    hider.model.active = !hider.stateSystem.isHide;
    hider.setPause(!mayPlay(hider));
    stand(hider);
  }
}

/** Turns the view of a player to the gate if it is visible from there. */
function lookAtGate({ roleEntity, mapMgr }: Match): void {
  const { position } = roleEntity.transform;
  if (Math.hypot(position.x, position.z) < GATE_DISTANCE || !seesPlace(eyesOf(roleEntity), GATE_CENTRE)) return;
  mapMgr.cameraScript.setCameraRotaion(true, -yawOf(GATE_CENTRE.clone().sub(position)));
}

/**
 * Shows how the seal of the gate breaks. All characters pause meanwhile, and the player looks at the gate afterwards.
 */
export async function breakSeal(match: Match): Promise<void> {
  const { curMap } = match.mapMgr;
  const shot = curMap.scene3d.addChild(prefabs.instantiate(LevelPrefabPath.end_shot)!);
  const camera = shot.findByName("camera")!;
  SoundMgr.instance.playSoundByName("transferPotal_open");
  const hunters = holdStill(match);
  await matchTimer.wait(BREAK_TIME, curMap);
  curMap.breakSeal();
  await matchTimer.wait(FILM_TIME - BREAK_TIME, curMap);
  lookAtGate(match);
  // The player's camera needs a tick to get to its position.
  matchTimer.frameOnce(1, curMap, () => camera.destroy());
  goOn(match, hunters);
}

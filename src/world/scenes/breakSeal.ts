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

/** Where the gate is looked for, and metres within which somebody guards it. */
const GATE = fixedVector(0, 1.5, 0);
const GUARD = 5;
/** ms that its film takes, and after which it bursts. */
const SEAL_TIME = 1600;
const BURST = 400;

/** Who lies on the floor stays there. */
function stand(hider: GameEntity): void {
  const { isFall, isAbsorb, isHide } = hider.stateSystem;
  if (!isFall && !isAbsorb && !isHide) hider.playAni(AnimationTable.role.stand);
}

/** Who hides has to come out. */
function driveOut({ hiderEntities: [first] }: Match): void {
  if (first?.stateSystem.isHide && !first.stateSystem.isDead) GlobalEvents.instance.event(EventName.TIME_OFF_BYHIDE);
}

/** Everybody does. Answers who goes on hunting after that: not who waited before, or got up. */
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
    // Who hides is seen when it comes out.
    hider.model.active = !hider.stateSystem.isHide;
    hider.setPause(!mayPlay(hider));
    stand(hider);
  }
}

/** Who sees it from where it stands. Who guards it goes on looking into the hall. */
function lookAtGate({ roleEntity, mapMgr }: Match): void {
  const { position } = roleEntity.transform;
  if (Math.hypot(position.x, position.z) < GUARD || !seesPlace(eyesOf(roleEntity), GATE)) return;
  mapMgr.cameraScript.setCameraRotaion(true, -yawOf(GATE.clone().sub(position)));
}

/** The seal on the gate breaks. Everybody holds still, and only that is seen; after it the player looks there, and never saw the view turn. */
export async function breakSeal(match: Match): Promise<void> {
  const { curMap } = match.mapMgr;
  const shot = curMap.scene3d.addChild(prefabs.instantiate(LevelPrefabPath.end_shot)!);
  const camera = shot.findByName("camera")!;
  SoundMgr.instance.playSoundByName("transferPotal_open");
  const hunters = holdStill(match);
  await matchTimer.wait(BURST, curMap);
  curMap.breakSeal();
  await matchTimer.wait(SEAL_TIME - BURST, curMap);
  lookAtGate(match);
  // The player's camera comes to its place with the next tick, and would be seen on its way there. The light and splinters of the film fly on.
  matchTimer.frameOnce(1, curMap, () => camera.destroy());
  goOn(match, hunters);
}

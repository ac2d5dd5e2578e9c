import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import { foesInView } from "../camera/foesInView.ts";
import { yawOf } from "../camera/yawOf.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import type { Match } from "../Match.ts";
import { hudParts } from "./hudParts.ts";
import { mayPlay } from "./mayPlay.ts";

const TOUCHED = "圣杯亮了！大门正在打开";
const TIP = "大门封印解除了,请前往大门！";
/** Where it is looked for, and metres within which somebody guards it. */
const GATE = fixedVector(0, 1.5, 0);
const GUARD = 5;
/** ms */
const TIP_TIME = 3000;
const FILM = 1600;
const BREAK = 400;

/** Who lies on the floor stays there. */
function stand(hider: GameEntity): void {
  const { isFall, isAbsorb, isHide } = hider.stateSystem;
  if (!isFall && !isAbsorb && !isHide) hider.playAni(AnimationTable.role.stand);
}

/** Who hides has to come out. */
function driveOut({ hiderEntities: [first] }: Match): void {
  if (first?.stateSystem.isHide && !first.stateSystem.isDead) GlobalEvents.instance.event(EventName.TIME_OFF_BYHIDE);
}

/** Everybody holds still, and only the gate is seen. Answers who goes on hunting after that: not who waited before, or got up. */
function holdStill({ mapMgr, gameViewMgr, monsterCampEntities, hiderEntities }: Match): readonly GameEntity[] {
  mapMgr.cameraScript.removeControl();
  hudParts.hideAll(gameViewMgr);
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

/** Hunters know it from the grail. */
function tellHider(match: Match, text: string, ms: number): void {
  if (!match.isPattern(PatternType.CatcherIII)) match.gameViewMgr.setTipsLimitTime(true, text, ms);
}

/** Who hunts is on the way to it, or after somebody. */
function mayWatch(match: Match): boolean {
  return !match.isPattern(PatternType.CatcherIII) && !foesInView(match).length;
}

/** The seal on the gate breaks, and the way out is free. Its film doesn't take the view from who is hunted, or hunts. */
export async function openDoor(map: LevelMap): Promise<void> {
  if (map.doorOpenAniPlay) {
    map.doorOpen = true;
    return;
  }
  map.doorOpenAniPlay = true;
  const { cameraScript, gameMgr: match } = map.mapMgr;
  const shot = map.scene3d.addChild(prefabs.instantiate(LevelPrefabPath.end_shot)!);
  const camera = shot.findByName("camera")!;
  SoundMgr.instance.playSoundByName("transferPotal_open");
  const hunters = mayWatch(match) ? holdStill(match) : undefined;
  if (!hunters) camera.destroy();
  tellHider(match, TOUCHED, FILM);
  await matchTimer.wait(BREAK, map);
  map.breakSeal();
  await matchTimer.wait(FILM - BREAK, map);
  if (hunters) {
    lookAtGate(match);
    // Its light and splinters fly on.
    camera.destroy();
    goOn(match, hunters);
    if (!match.roleEntity.stateSystem.isHide) cameraScript.addControl();
    hudParts.showHider(match);
  } else driveOut(match);
  tellHider(match, TIP, TIP_TIME);
  map.doorOpen = true;
}

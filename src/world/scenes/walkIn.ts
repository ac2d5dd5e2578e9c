import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { prePlayEffects } from "./prePlayEffects.ts";
import type { SceneMode } from "./SceneMode.ts";

/** ms for which the gate has been falling shut when they stop: it slams as they are heard to stand. */
const CREAK = 900;
/** ms in which the seal grows, a hider turns round, and by which each is slower than the one before. */
const SEAL = 500;
const TURN = 450;
const HESITATION = 110;
/** ms for which one still sees who meets whom, and then until the shot begins behind the dark. */
const LAST_LOOK = 600;
const COMING = 1400;
/** The shot has a place for each of them. */
const ACTORS = 4;

function play(actors: readonly GameEntity[], clip: "walk1" | "stand"): void {
  const { name, time } = AnimationTable.role[clip];
  for (const actor of actors) actor.playAniByName(name, true, time, 0, false, true);
}

function leaveShot(map: LevelMap, { model }: GameEntity): void {
  const { position } = model.transform;
  map.scene3d.addChild(model).transform.position = position;
}

/** The seal flares up, and one after the other they turn round to it. */
function sealGate({ seal }: LevelMap, actors: readonly GameEntity[]): void {
  const size = { now: 0 };
  const { localScale } = seal.transform;
  seal.active = true;
  matchTweens.to(size, { now: 1 }, SEAL, {
    ease: Ease.backOut,
    onStep: () => (seal.transform.localScale = localScale.clone().multiplyScalar(size.now)),
  });
  actors.forEach(({ model }, i) => {
    const turn = new Vector3();
    const onStep = () => (model.transform.localRotationEuler = turn);
    matchTweens.to(turn, { y: i % 2 ? 180 : -180 }, TURN, {
      delay: (i + 1) * HESITATION,
      ease: Ease.cubicInOut,
      onStep,
    });
  });
}

/**
 * The hiders come in, and the gate is sealed behind them. `sounds` are heard as they come, and with the seal. Answers
 * with the shot, whose camera still draws the scene.
 */
export async function walkIn(
  map: LevelMap,
  mode: SceneMode,
  sounds: readonly [coming: string, standing: string],
): Promise<Node3D> {
  const { hiderEntities, screens } = map.mapMgr.gameMgr;
  const actors = hiderEntities.slice(0, ACTORS);
  for (const hider of hiderEntities) hider.setPause(true);
  map.curCamera!.active = map.seal.active = false;
  map.gate.open(true);
  const shot = map.scene3d.addChild(prefabs.instantiate(LevelPrefabPath.start_shot)!);
  shot.active = false;
  actors.forEach(({ model }, i) => {
    const { transform } = shot.findByName(`role_0${i + 1}`)!.addChild(model);
    transform.localPosition = transform.localRotationEuler = new Vector3();
  });

  await matchTimer.wait(100, map);
  SoundMgr.instance.playSoundByName(sounds[0]);
  void prePlayEffects(map);
  await matchTimer.wait(LAST_LOOK, map);
  void screens.playPageAni(true);
  await matchTimer.wait(COMING, map);
  void screens.playPageAni(false);
  shot.active = true;
  play(actors, "walk1");
  await matchTimer.wait(5000 - CREAK, mode);
  void map.gate.shut();
  await matchTimer.wait(CREAK, mode);
  for (const actor of actors) leaveShot(map, actor);
  play(actors, "stand");
  await matchTimer.wait(2500, mode);
  SoundMgr.instance.playSoundByName(sounds[1]);
  sealGate(map, actors);
  await matchTimer.wait(2500, mode);
  void screens.playPageAni(true);
  await matchTimer.wait(1000, mode);
  for (const { transform } of actors) transform.localRotationEuler = new Vector3();
  void screens.playPageAni(false);
  for (const hider of hiderEntities) hider.setPause(false);
  return shot;
}

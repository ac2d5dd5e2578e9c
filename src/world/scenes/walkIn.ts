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

/** Time between the gate's movement and the hiders' stop, in ms. */
const GATE_TIME = 900;
/** Time in which the seal grows, in ms. */
const SEAL_TIME = 500;
/** Time in which a hider turns around, in ms. */
const TURN_TIME = 450;
/** Delay between two hiders, in ms. */
const TURN_DELAY = 110;
/** Time for which the loading screen stays, in ms. */
const LOADING_SCREEN_TIME = 600;
/** Time until the film begins, in ms. */
const FILM_DELAY = 1400;
/** Number of hiders in the film. */
const ACTOR_COUNT = 4;

function play(actors: readonly GameEntity[], clip: "walk1" | "stand"): void {
  const { name, time } = AnimationTable.role[clip];
  for (const actor of actors) actor.playAniByName(name, true, time, 0, false, true);
}

function leaveShot(map: LevelMap, { model }: GameEntity): void {
  const { position } = model.transform;
  map.scene3d.addChild(model).transform.position = position;
}

/** Shows the seal, and turns the hiders to it. */
function sealGate({ seal }: LevelMap, actors: readonly GameEntity[]): void {
  const size = { now: 0 };
  const { localScale } = seal.transform;
  seal.active = true;
  matchTweens.to(size, { now: 1 }, SEAL_TIME, {
    ease: Ease.backOut,
    onStep: () => (seal.transform.localScale = localScale.clone().multiplyScalar(size.now)),
  });
  actors.forEach(({ model }, i) => {
    const turn = new Vector3();
    const onStep = () => (model.transform.localRotationEuler = turn);
    matchTweens.to(turn, { y: i % 2 ? 180 : -180 }, TURN_TIME, {
      delay: (i + 1) * TURN_DELAY,
      ease: Ease.cubicInOut,
      onStep,
    });
  });
}

/**
 * Film of the hiders who come in, and of the gate that is sealed behind them. `sounds` are played at their arrival and
 * with the seal. Returns the film's scene, whose camera still draws.
 */
export async function walkIn(
  map: LevelMap,
  mode: SceneMode,
  sounds: readonly [coming: string, standing: string],
): Promise<Node3D> {
  const { hiderEntities, screens } = map.mapMgr.gameMgr;
  const actors = hiderEntities.slice(0, ACTOR_COUNT);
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
  await matchTimer.wait(LOADING_SCREEN_TIME, map);
  void screens.playPageAni(true);
  await matchTimer.wait(FILM_DELAY, map);
  void screens.playPageAni(false);
  shot.active = true;
  play(actors, "walk1");
  await matchTimer.wait(5000 - GATE_TIME, mode);
  void map.gate.shut();
  await matchTimer.wait(GATE_TIME, mode);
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

import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import type { SceneMode } from "./SceneMode.ts";

/** The shot has a place for each of them. */
const ACTORS = 4;
/** ms after which the birth is drawn once behind the dark, so that it doesn't stumble later, and for how long. */
const REHEARSAL = { start: 900, length: 800 };

function play(actors: readonly GameEntity[], clip: "walk1" | "stand"): void {
  const { name, time } = AnimationTable.role[clip];
  for (const actor of actors) actor.playAniByName(name, true, time, 0, false, true);
}

async function rehearseBirth({ birth, mapMgr }: LevelMap): Promise<void> {
  await matchTimer.wait(REHEARSAL.start, mapMgr.curMap);
  birth.sp.active = birth.camera.active = true;
  await matchTimer.wait(REHEARSAL.length, mapMgr.curMap);
  birth.sp.active = birth.camera.active = false;
}

function leaveShot(map: LevelMap, { sp }: GameEntity): void {
  const { position } = sp!.transform;
  map.scene3d.addChild(sp!).transform.position = position;
}

/**
 * The hiders come in through the gate, which falls shut behind them. `sounds` are heard as they come, and when they
 * stand. Answers with the shot, whose camera still draws the scene.
 */
export async function walkIn(map: LevelMap, mode: SceneMode, sounds: readonly [coming: string, standing: string]): Promise<Node3D> {
  const { hiderEntities, screens } = map.mapMgr.gameMgr;
  const actors = hiderEntities.slice(0, ACTORS);
  for (const hider of hiderEntities) hider.setPause(true);
  map.curCamera!.active = false;
  const shot = map.scene3d.addChild(prefabs.instantiate(LevelPrefabPath.start_shot)!);
  shot.active = false;
  actors.forEach(({ sp }, i) => {
    const { transform } = shot.findByName(`role_0${i + 1}`)!.addChild(sp!);
    transform.localPosition = transform.localRotationEuler = new Vector3();
  });

  await matchTimer.wait(100, map);
  void screens.playPageAni(true);
  SoundMgr.instance.playSoundByName(sounds[0]);
  void rehearseBirth(map);
  await matchTimer.wait(2000, map);
  void screens.playPageAni(false);
  shot.active = true;
  play(actors, "walk1");
  await matchTimer.wait(5000, mode);
  for (const actor of actors) leaveShot(map, actor);
  play(actors, "stand");
  await matchTimer.wait(2500, mode);
  SoundMgr.instance.playSoundByName(sounds[1]);
  await matchTimer.wait(2500, mode);
  void screens.playPageAni(true);
  await matchTimer.wait(1000, mode);
  void screens.playPageAni(false);
  for (const hider of hiderEntities) hider.setPause(false);
  return shot;
}

import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectName } from "../../core/EffectName.ts";
import { effectOf } from "../../core/effectOf.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import { FireCircle3D } from "../../engine/space/FireCircle3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { renderersBelow } from "../../engine/space/renderersBelow.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Veins3D } from "../../engine/space/Veins3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import { GrayEffect } from "../camera/GrayEffect.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { VEIN_COLOUR } from "../veins/CastleVeins.ts";

/** Time until the screen is dark, in ms. */
const DARK_DELAY = 1100;
/** Time for which everything is drawn, in ms. */
const DRAWING_TIME = 800;
/** Number of afterimages of a fast hider. */
const AFTERIMAGE_COUNT = 3;
/** Materials that shine through walls, for the catcher and its creature. */
const SEEN_THROUGH_WALLS = ["PerXrayMat", "SeeThroughMat"] as const;

/** Opacity of objects before the camera. */
const OPACITY_BEFORE_CAMERA = 0.5;

const skillsOf = ({ skinCfg }: PlayerIconInfo): readonly number[] =>
  "SpecialSkill" in skinCfg ? skinCfg.SpecialSkill : [...skinCfg.normalAttack, ...skinCfg.skillID];

const bodyOf = ({ skinCfg }: PlayerIconInfo): Node3D =>
  prefabs.instantiate(ConfigMgr.instance.getSkinModelUrl(skinCfg.id))!;

function showAfterimages(mapMgr: MapMgr, place: Vector3): void {
  const { roleData, roleBone } = mapMgr.gameMgr.roleEntity;
  for (let i = 0; i < AFTERIMAGE_COUNT; i++) {
    const ghost = mapMgr.createGhostRole(roleData);
    ghost.showGhost(roleBone, DRAWING_TIME);
    ghost.roleBone.sp.transform.position = place;
  }
}

/** An opaque machine, and a transparent one. */
function machines(): Node3D[] {
  const [plain, thin] = [LevelPrefabPath.crystal1, LevelPrefabPath.crystal1].map((address) =>
    prefabs.instantiate(address)!,
  );
  for (const body of renderersBelow(thin)) body.opacity = OPACITY_BEFORE_CAMERA;
  return [plain, thin];
}

/** A vein in the floor, and a catcher's circle. */
function showFloorLights({ scene3d }: LevelMap, { x, y, z }: Vector3): Node3D[] {
  const place = new Vector3(x, y, z);
  const vein = scene3d.addChild(new Veins3D("vein", VEIN_COLOUR));
  vein.show([{ points: [place, new Vector3(x, y, z + 1)], metres: [1, 0] }]);
  const fire = scene3d.addChild(new FireCircle3D(1));
  fire.burnOn(
    [
      [0, 1],
      [1, 0],
      [-1, -1],
    ].map(([dx, dz]) => [0, ...fire.metres].map((far) => new Vector3(x + dx * far, y, z + dz * far))),
  );
  return [vein, fire];
}

/**
 * Draws everything once that appears later in the match, while the screen is dark, because the first time takes long.
 * Slow phones leave out afterimages and the skills of other characters.
 */
export async function prePlayEffects(map: LevelMap): Promise<void> {
  const { birth, mapMgr } = map;
  await matchTimer.wait(DARK_DELAY, mapMgr.curMap);
  const { sp, camera } = birth;
  sp.active = camera.active = true;
  camera.effects = [new GrayEffect()];
  const { position } = sp.transform;
  const { playerDatas, bossDatas, monsterDatas, callRoBotDatas } = mapMgr.gameMgr.participants;
  const catchers = [...bossDatas, ...monsterDatas];
  const looks = catchers.map(bodyOf);
  const passing = [...looks, ...callRoBotDatas.map(bodyOf), ...machines()];
  for (const node of passing) birth.place(node);
  passing.push(...showFloorLights(map, position));
  const isSlow = AppConfig.IS_CHEAP_PHONE;
  if (!isSlow && mapMgr.gameMgr.isPattern(PatternType.Normal)) showAfterimages(mapMgr, position);
  if (!isSlow)
    for (const name of Object.values(EffectName)) void mapMgr.showEffectForTime(name, position, DRAWING_TIME);
  const skilled = [...playerDatas, ...catchers].filter(({ isPlayerRole }) => isPlayerRole || !isSlow);
  for (const id of new Set(skilled.flatMap(skillsOf))) {
    void mapMgr.showEffectForTimeByName(...effectOf.skillHit(id), position, DRAWING_TIME);
    void mapMgr.showEffectForTimeByName(...effectOf.skillRelease(id), position, DRAWING_TIME);
  }
  await matchTimer.wait(DRAWING_TIME / 2, mapMgr.curMap);
  looks.forEach((look, i) => bodyLooks.wear(look, catchers[i].skinCfg.model, SEEN_THROUGH_WALLS[i % 2]));
  await matchTimer.wait(DRAWING_TIME / 2, mapMgr.curMap);
  for (const node of passing) node.destroy();
  camera.effects = [];
  sp.active = camera.active = false;
}

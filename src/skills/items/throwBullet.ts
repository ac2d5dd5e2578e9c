import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { quaternionFromEuler } from "../../engine/space/EulerAngles.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { wallAhead } from "../wallAhead.ts";
import { showHitEffect } from "./showHitEffect.ts";
import { type BulletManner, SkillBullet } from "./SkillBullet.ts";

/** ms */
const WALL_LIFE = 2000;

/** Sends off what the skill's row names, some degrees to the side. A wall right ahead takes it at once. */
export function throwBullet(thrower: GameEntity, skill: SkillRow, manner: BulletManner, turn = 0): void {
  const { mapMgr, items } = thrower.match;
  const { transform } = thrower;
  const row = ConfigMgr.instance.getBulletCfg(skill.bulletID)!;
  const [, height, ahead] = row.bulletMountPointPos;
  const hand = transform.position;
  hand.y += height;
  const wall = !manner.creeps && ahead > 0 && wallAhead(hand, transform.forward.negate(), ahead);
  if (wall) {
    showHitEffect(mapMgr, skill.id, wall, WALL_LIFE);
    return;
  }
  const start = GeometryUtils.TransformPoint(transform, new Vector3(...row.bulletMountPointPos));
  const way = transform.rotation.multiply(quaternionFromEuler({ x: 0, y: turn, z: 0 }, new Quaternion()));
  const model = mapMgr.showEffectByName(...effectOf.bullet(row.id), start, way);
  if (model) items.add(new SkillBullet(thrower, row, model, skill, manner));
}

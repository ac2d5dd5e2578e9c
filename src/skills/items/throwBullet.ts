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

const WALL_EFFECT_TIME = 2000; // ms

/** Throws the projectile of a skill. `yaw`: its direction relative to the thrower's, in degrees. */
export function throwBullet(thrower: GameEntity, skill: SkillRow, manner: BulletManner, yaw = 0): void {
  const { mapMgr, items } = thrower.match;
  const { transform } = thrower;
  const row = ConfigMgr.instance.getBulletCfg(skill.bulletID)!;
  const [, height, ahead] = row.bulletMountPointPos;
  const hand = transform.position;
  hand.y += height;
  const wall = !manner.creeps && ahead > 0 && wallAhead(hand, transform.forward.negate(), ahead);
  if (wall) {
    showHitEffect(mapMgr, skill.id, wall, WALL_EFFECT_TIME);
    return;
  }
  const start = GeometryUtils.TransformPoint(transform, new Vector3(...row.bulletMountPointPos));
  const direction = transform.rotation.multiply(quaternionFromEuler({ x: 0, y: yaw, z: 0 }, new Quaternion()));
  const model = mapMgr.showEffectByName(...effectOf.bullet(row.id), start, direction);
  if (model) items.add(new SkillBullet(thrower, row, model, skill, manner));
}

import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Metres towards where the blow came from, and above the feet; ms. */
const AHEAD = 0.2;
const HEIGHT = 0.8;
const LIFE = 3000;

/** What a skill leaves on whom it hits. It goes along with the victim, and looks the way that the blow went: away from `striker`. */
export function showHitOn({ sp, match }: GameEntity, skillId: number, striker: Node3D): void {
  if (!sp) return;
  const { instance: tables } = ConfigMgr;
  const { position } = sp.transform;
  position.addScaledVector(striker.transform.position.sub(position).setY(0).normalize(), AHEAD).y += HEIGHT;
  const [name, path] = [tables.getSkillHitEffectNameById(skillId), tables.getSkillHitEffectUrlById(skillId)];
  match.mapMgr.showEffectInRootByName(name, path, position, sp, LIFE, striker.transform.rotationEuler);
}

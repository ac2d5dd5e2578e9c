import { effectOf } from "../core/effectOf.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { drawnAside } from "../framework/entity/drawnAside.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Distance of the effect from the victim towards the attacker, in metres. */
const EFFECT_DISTANCE = 0.2;
/** Height of the effect above the feet, in metres. */
const EFFECT_HEIGHT = 0.8;
/** Duration of the effect in ms. */
const EFFECT_TIME = 3000;

/** Shows the effect of a skill on its victim. It follows the victim, and keeps its direction. */
export function showHitOn({ sp, match, animator }: GameEntity, skillId: number, striker: Node3D): void {
  if (!sp) return;
  const { position } = sp.transform;
  const gap = striker.transform.position
    .sub(position)
    .setY(0)
    .normalize()
    .multiplyScalar(EFFECT_DISTANCE)
    .setY(EFFECT_HEIGHT);
  // The body may be drawn beside the character's position.
  const place = () => new Vector3().addVectors(sp.transform.position, gap).add(drawnAside(animator));
  const mark = match.mapMgr.showEffectByName(...effectOf.skillHit(skillId), place(), striker.transform.rotation);
  if (!mark) return;
  matchTimer.frameLoop(1, mark, () => (mark.transform.position = place()));
  matchTimer.once(EFFECT_TIME, mark, () => {
    matchTimer.clearAll(mark);
    match.mapMgr.recoverEffect(mark);
  });
}

import { effectOf } from "../core/effectOf.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { drawnAside } from "../framework/entity/drawnAside.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Metres towards where the blow came from, and above the feet; ms. */
const AHEAD = 0.2;
const HEIGHT = 0.8;
const LIFE = 3000;

/** What a skill leaves on whom it hits. It goes along with the victim, and looks the way that the blow went, however that turns. */
export function showHitOn({ sp, match, animator }: GameEntity, skillId: number, striker: Node3D): void {
  if (!sp) return;
  const { position } = sp.transform;
  const gap = striker.transform.position.sub(position).setY(0).normalize().multiplyScalar(AHEAD).setY(HEIGHT);
  // Where it is drawn, beside walls and others.
  const place = () => new Vector3().addVectors(sp.transform.position, gap).add(drawnAside(animator));
  const mark = match.mapMgr.showEffectByName(...effectOf.skillHit(skillId), place(), striker.transform.rotation);
  if (!mark) return;
  matchTimer.frameLoop(1, mark, () => (mark.transform.position = place()));
  matchTimer.once(LIFE, mark, () => {
    matchTimer.clearAll(mark);
    match.mapMgr.recoverEffect(mark);
  });
}

import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Metres that the doors of a hide point need, and by which they push in a tick. */
const ROOM = 2.4;
const PUSH = 0.09;

/** Pushes the player's catcher away from before who bursts out of a hide point: else it would stand over its prey, and not see it. */
export function pushBack({ match, transform }: GameEntity): void {
  const catcher = match.gameMgr.bossMonsterEntities.find(({ isMainRole }) => isMainRole);
  if (!catcher) return;
  const { position } = catcher.transform;
  const way = position.clone().sub(transform.position);
  if (way.length() >= ROOM || way.dot(transform.forward) > 0) return;
  const step = stepOnFloor(position, way.setY(0).setLength(PUSH));
  if (step) catcher.transform.translate(step, false);
}

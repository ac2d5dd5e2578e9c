import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** A friend who is on its way to somebody on the floor, and no farther off than so many metres. */
export function helperOf({ match: { gameMgr }, transform, _index }: GameEntity, metres: number): GameEntity | undefined {
  const place = transform.position;
  const { aimedByEntities } = gameMgr.roleMStates[_index];
  return gameMgr.hiderEntities.find((friend) => aimedByEntities.includes(friend._index) && friend.transform.position.distanceTo(place) < metres);
}

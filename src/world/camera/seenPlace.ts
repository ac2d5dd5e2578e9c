import type { Vector3 } from "../../engine/space/Vector3.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Where the camera looks for somebody, on the floor: whoever lies there is drawn beside its place, and reaches far from that. */
export function seenPlace({ transform, stateSystem, roleBone, animator }: GameEntity): Vector3 {
  const { position } = transform;
  if (stateSystem.isUp && !stateSystem.isPulledUp) return position;
  const { x, z } = roleBone.getBone("Bip001 Pelvis").transform.position;
  position.set(x, position.y, z);
  return position.add(drawnAside(animator));
}

import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** One place for each character, which moves with it: a vein that leads there follows. */
export class PlacesOf {
  private readonly places = new Map<GameEntity, Vector3>();

  of(entity: GameEntity): Vector3 {
    const { position } = entity.transform;
    const place = this.places.get(entity)?.copy(position) ?? position;
    this.places.set(entity, place);
    return place;
  }
}

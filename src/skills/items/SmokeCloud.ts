import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { LyingItem } from "./LyingItem.ts";

/** Number of clouds around each hider. */
const cloudsAround = new WeakMap<GameEntity, number>();

function addClouds(hider: GameEntity, change: 1 | -1): void {
  const clouds = (cloudsAround.get(hider) ?? 0) + change;
  cloudsAround.set(hider, clouds);
  const { stateSystem, attrSystem } = hider;
  stateSystem.is30104 = clouds > 0;
  stateSystem.is30105 = clouds > 0 || attrSystem.hasBuff(BuffId.Stealthy);
}

/** Smoke that hides the hiders in it. */
export class SmokeCloud extends LyingItem {
  private readonly inside = new Set<GameEntity>();

  override end(): void {
    for (const hider of this.inside) addClouds(hider, -1);
    super.end();
  }

  protected override live(): boolean {
    const { place, inside, row } = this;
    for (const hider of this.match.gameMgr.playerCampEntities) {
      const isInside = !!hider.sp && VectorMath.inRange(place, hider.sp.transform.position, row.bulletFanRadius);
      if (isInside === inside.has(hider)) continue;
      if (isInside) inside.add(hider);
      else inside.delete(hider);
      addClouds(hider, isInside ? 1 : -1);
    }
    return true;
  }
}

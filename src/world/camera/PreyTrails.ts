import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { eyesOf } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { wallHit } from "./wallHit.ts";

/** Metres from which a hunter heeds prey, and ms for which it knows which way that one has gone. */
const FAR = 14;
const REMEMBERS = 3000;
/** Metres from one place of a trail to the next. */
const STEP = 0.9;
/** Metres above the feet. */
const CHEST = 1.1;

interface Trail {
  seenAt: number;
  /** From where it was seen last to where it is. */
  places: Vector3[];
}

/** Whether only furniture stands between. */
function seesOver(eyes: Vector3, feet: Vector3): boolean {
  const way = feet.clone().setY(feet.y + CHEST).sub(eyes);
  return !wallHit(eyes, way, way.length(), CollisionGroups.CameraWall1).succeeded;
}

/** Where prey runs before the player's hunter; whoever has just slipped through a door or round a corner counts where its way is still in sight. */
export class PreyTrails {
  private readonly trails = new Map<GameEntity, Trail>();

  constructor(private readonly match: Match) {}

  /** Called a few times a second. */
  look(): Vector3[] {
    const { roleEntity, hiderEntities } = this.match;
    const eyes = eyesOf(roleEntity);
    return hiderEntities.flatMap((hider) => this.follow(hider, eyes) ?? []);
  }

  private follow(hider: GameEntity, eyes: Vector3): Vector3 | undefined {
    const feet = hider.transform.position;
    const { isUp, isHide } = hider.stateSystem;
    if (!isUp || feet.distanceTo(eyes) > FAR) return void this.trails.delete(hider);
    if (!isHide && seesOver(eyes, feet)) {
      this.trails.set(hider, { seenAt: matchTimer.now, places: [feet] });
      return feet;
    }
    const trail = this.trails.get(hider);
    if (!trail || matchTimer.now - trail.seenAt > REMEMBERS) return void this.trails.delete(hider);
    const { places } = trail;
    if (feet.distanceTo(places[places.length - 1]) > STEP) places.push(feet);
    let last = places.length - 1;
    while (last > 0 && !seesOver(eyes, places[last])) last--;
    places.splice(0, last);
    return places[0];
  }
}

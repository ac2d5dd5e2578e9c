import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** Smallest distance between two hiders at the start, in metres. */
const HIDER_DISTANCE = 0.7;
/** Number of random positions that are tried for a hider. */
const MAX_TRIES = 200;

/** Start positions of the hiders. The first one is in the middle. */
export function hiderPlaces(mapId: number, count: number): Vector3[] {
  const area = ConfigMgr.instance.getSceneInfoCfgByKey(ConfigMgr.instance.getSceneAiRolePlaceKey(mapId)!);
  const centre = new Vector3(...area.position);
  const places = [centre];
  const draw = () => {
    const [x, z] = [0, 0].map(() => chance.randomRange(-area.radius / 2, area.radius / 2));
    return centre.clone().add(new Vector3(x, 0, z));
  };
  while (places.length < count) {
    let place = draw();
    const crowded = () => places.some((other) => other.distanceTo(place) <= HIDER_DISTANCE);
    for (let draws = 1; crowded() && draws < MAX_TRIES; draws++) place = draw();
    places.push(place);
  }
  return places;
}

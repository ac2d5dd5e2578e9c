import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres between two hiders at the start. */
const APART = 0.7;
const MOST_DRAWS = 200;

/** Where the hiders begin: the first one in the middle, the others around it. */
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
    const crowded = () => places.some((other) => other.distanceTo(place) <= APART);
    for (let draws = 1; crowded() && draws < MOST_DRAWS; draws++) place = draw();
    places.push(place);
  }
  return places;
}

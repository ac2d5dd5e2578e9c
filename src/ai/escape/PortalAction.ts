import type { Vector3 } from "../../engine/space/Vector3.ts";
import { WalkAction } from "../walking/WalkAction.ts";

const PLACES = 8;
/** Metres from the portal to who waits in peace. */
const BESIDE = 5;

/** Walks about the portal, where hiders meet before the gate opens. */
export abstract class PortalAction extends WalkAction {
  protected get portal(): Vector3 {
    return this.match.mapMgr.curMap.portal.transform.position;
  }

  /** Where hiders can wait around it: beside it, or so many metres away. */
  protected placesAround(radius = BESIDE): Vector3[] {
    const { x, y, z } = this.portal;
    return Array.from({ length: PLACES }, (_, i) => {
      const angle = (i / PLACES) * 2 * Math.PI;
      return this.portal.clone().set(x + Math.cos(angle) * radius, y, z + Math.sin(angle) * radius);
    });
  }
}

import type { Vector3 } from "../../engine/space/Vector3.ts";
import { WalkAction } from "../walking/WalkAction.ts";

/** Number of waiting places around the portal. */
const PLACE_COUNT = 8;
/** Distance from the portal to the waiting places, in metres. */
const WAITING_DISTANCE = 5;

/** Base class for walks around the portal, where hiders wait for the gate to open. */
export abstract class PortalAction extends WalkAction {
  protected get portal(): Vector3 {
    return this.match.mapMgr.curMap.portal.transform.position;
  }

  /** Waiting places around the portal. */
  protected placesAround(radius = WAITING_DISTANCE): Vector3[] {
    const { x, y, z } = this.portal;
    return Array.from({ length: PLACE_COUNT }, (_, i) => {
      const angle = (i / PLACE_COUNT) * 2 * Math.PI;
      return this.portal.clone().set(x + Math.cos(angle) * radius, y, z + Math.sin(angle) * radius);
    });
  }
}

import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { PortalAction } from "./PortalAction.ts";

/** Distance at which a hider has reached the portal, in metres. */
const PORTAL_DISTANCE = 9;

/** Runs to the portal when all machines are lit. Each hider has its own place there. */
export class PassPortalAction extends PortalAction {
  private readonly isThere = this.slot("ArriveAtTargetPortal");

  override enter(): void {
    this.isThere.value = false;
  }

  protected override goal(): Vector3 {
    const places = this.placesAround();
    return places[(this.entity._index * 2) % places.length];
  }

  protected override arrive(): BTStatus {
    const [place, portal] = [this.entity.transform.position, this.portal];
    if (place.distanceTo(portal) >= PORTAL_DISTANCE || !isSameFloor(place.y, portal.y)) {
      this.checkPath();
      return BTStatus.Running;
    }
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.entity);
    this.isThere.value = true;
    this.match.mapMgr.curMap.playNewEndAni();
    return BTStatus.Running;
  }
}

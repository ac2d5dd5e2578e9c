import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Metres around the portal that count as there, and of height. */
const REACH = 9;
const SAME_FLOOR = 2;
/** Metres from the portal at which they wait, and how many find room around it. */
const RING = 3.5;
const PLACES = 4;

/** Runs to the portal when all machines are lit, and waits beside it, each in a place of its own, until the gate opens. */
export class PassPortalAction extends WalkAction {
  private readonly isThere = this.slot("ArriveAtTargetPortal");

  override enter(): void {
    this.isThere.value = false;
  }

  protected override goal(): Vector3 {
    const place = this.portal;
    const angle = ((this.entity._index + 0.5) / PLACES) * 2 * Math.PI;
    return place.set(place.x + Math.cos(angle) * RING, place.y, place.z + Math.sin(angle) * RING);
  }

  protected override style(): WalkStyle {
    return { facing: this.portal };
  }

  protected override arrive(): BTStatus {
    const [place, portal] = [this.entity.transform.position, this.portal];
    if (place.distanceTo(portal) >= REACH || Math.abs(place.y - portal.y) >= SAME_FLOOR) {
      this.findWay();
      return BTStatus.Running;
    }
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.entity);
    this.isThere.value = true;
    this.match.mapMgr.curMap.playNewEndAni();
    return BTStatus.Running;
  }

  private get portal(): Vector3 {
    return this.match.mapMgr.curMap.portal.transform.position;
  }
}

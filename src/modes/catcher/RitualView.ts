import { EventName } from "../../core/EventName.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import { showFromSide } from "./showFromSide.ts";

/** Metres from the hunter within which somebody's end is shown. */
const NEAR = 6;
/** ms for which the player has done nothing before it begins, and for which a puppet is pulled up. */
const REST = 700;
const RISE = 9000;

/** While the player's hunter waits beside somebody who becomes a puppet, the view shows both from the side. Whatever the player does ends it. */
export class RitualView {
  private readonly deeds: PlayerOrders;
  private readonly stood = new Vector3();
  private readonly looked = new Vector3();
  private restsFrom = 0;
  private risen: { place: Vector3; until: number } | undefined;
  private isShown = false;

  constructor(private readonly match: Match) {
    this.deeds = new PlayerOrders(match.roleEntity);
    match.listen(EventName.RoleBecomePuppet, this, this.onPuppet);
  }

  private onPuppet({ transform }: GameEntity): void {
    this.risen = { place: transform.position, until: matchTimer.now + RISE };
  }

  /** Called in each tick. */
  look(): void {
    if (this.isStirring()) this.restsFrom = matchTimer.now;
    const rests = matchTimer.now - this.restsFrom > REST;
    if (!this.isShown && !rests) return;
    const victim = rests ? this.victim() : undefined;
    if (!victim || foesInView(this.match).length) this.end();
    else if (!this.isShown) this.show(victim);
  }

  end(): void {
    if (this.isShown && this.match.mapMgr.cameraScript.isFixedAni) this.match.mapMgr.cameraScript.clearFixedAni();
    this.isShown = false;
  }

  /** Walks, strikes or looks round. */
  private isStirring(): boolean {
    const { position } = this.match.roleEntity.transform;
    const { lookWay } = this.match.mapMgr.cameraScript;
    const stirs = this.deeds.isActing || !position.equals(this.stood) || lookWay.distanceTo(this.looked) > 0.001;
    this.stood.copy(position);
    this.looked.copy(lookWay);
    return stirs;
  }

  private victim(): Vector3 | undefined {
    const { roleEntity: hunter } = this.match;
    const { risen } = this;
    if (risen && matchTimer.now < risen.until && isInReach(risen.place, hunter.transform.position, NEAR)) return risen.place;
    const fallen = nearestFallen(hunter, NEAR);
    return fallen?.stateSystem.isAbsorb ? fallen.transform.position : undefined;
  }

  private show(victim: Vector3): void {
    this.isShown = true;
    showFromSide(this.match, victim);
  }
}

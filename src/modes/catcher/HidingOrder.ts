import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import type { Match } from "../../world/Match.ts";
import { isInPicture } from "../play/isInPicture.ts";
import { PreyAround } from "./PreyAround.ts";

const COMES = "猎物出来了！追上去打";
const COMES_BEHIND = "猎物在你身后出来了！转身打";
const WAIT = "有眼睛的柜子里有人！打柜子逼猎物出来";
const BEHIND = "猎物在这个柜子里！去正面打柜子";
const FIND = "猎物躲起来了！找有眼睛的柜子";

/** Metres from which a hunter can touch a hide point, sees eyes in the dark, and has seen where its prey went. */
const BESIDE = 3;
const EYES = 7;
const NEAR = 12;
/** Metres behind who sits there at which a hunter still stands at the door: with its nose in a wardrobe. */
const AT_DOOR = 0.5;
/** ms after which one looks elsewhere. */
const SEARCH = 15_000;

/** What a beginner does about prey that has slipped into a hide point: it can't be struck there, but comes out again. */
export class HidingOrder {
  private readonly isHidden: boolean[] = [];
  /** Has slipped in before the hunter's eyes, and when. */
  private lost: GameEntity | undefined;
  private lostAt = -Infinity;

  private readonly around: PreyAround;

  constructor(private readonly match: Match) {
    this.around = new PreyAround(match);
  }

  /** Called in each tick. */
  look(): void {
    // Who has other prey before its eyes runs after that one.
    if (this.lost && this.around.sees(NEAR, isInPicture)) this.lost = undefined;
    this.match.playerCampEntities.forEach((hider, i) => {
      const { isHide } = hider.stateSystem;
      const slipsIn = isHide && !this.isHidden[i];
      this.isHidden[i] = isHide;
      if (slipsIn && hider.willEscape && this.isWithin(NEAR, hider)) [this.lost, this.lostAt] = [hider, matchTimer.now];
    });
  }

  get order(): string | undefined {
    const { playerCampEntities } = this.match;
    const seen = playerCampEntities.find((hider) => hider.stateSystem.isHide && this.isWithin(EYES, hider) && this.sees(hider));
    if (seen?.stateSystem.isComingOut) return isInPicture(seen) ? COMES : COMES_BEHIND;
    if (seen) return this.isBehindDoor(seen) ? BEHIND : WAIT;
    const isLost = this.lost?.stateSystem.isHide && !this.lost.stateSystem.isComingOut && this.isWithin(NEAR, this.lost);
    return isLost && matchTimer.now - this.lostAt < SEARCH ? FIND : undefined;
  }

  private isWithin(metres: number, { transform }: GameEntity): boolean {
    return isInReach(transform.position, this.match.roleEntity.transform.position, metres);
  }

  /** The hunter stands where one sees only its back. */
  private isBehindDoor(hider: GameEntity): boolean {
    const hidePoint = this.match.hidePoints.find((place) => occupantOf(this.match, place) === hider);
    const way = this.match.roleEntity.transform.position.sub(hider.transform.position);
    return hidePoint !== undefined && way.dot(hidePoint.camera.transform.forward) < -AT_DOOR;
  }

  private sees(hider: GameEntity): boolean {
    return (isInPicture(hider) || this.isWithin(BESIDE, hider)) && hasFreeView(eyesOf(this.match.roleEntity), hider);
  }
}

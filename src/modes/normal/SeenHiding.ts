import { random } from "../../engine/time/random.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from which a hunter sees who climbs into a hide point, and metres before that and above the floor at which the door is. */
const NEAR = 12;
const DOOR = 1;
const CHEST = 1.1;
/** Share of those whom it sees that it tears out again; the others it frightens. */
const TORN_OUT = 0.5;

/** Who hides before a hunter's eyes isn't safe there. */
export class SeenHiding {
  /** A newcomer learns first that it comes and looks in. */
  private isWarned: boolean;

  constructor(private readonly match: Match) {
    this.isWarned = match.player.gameTimes > 1;
  }

  /** Called when the player has shut the door. */
  look(): void {
    const { roleEntity: player, bossMonsterEntities } = this.match;
    const hidePoint = player.bttree?.database.getDataByName("TargetHidePoint");
    const hunter = bossMonsterEntities.find(({ hatredSystem }) => hatredSystem.target === player);
    if (!hidePoint || !hunter) return;
    const door = hidePoint.sp.transform.position.addScaledVector(hidePoint.camera.transform.forward, DOOR);
    const isSeen = isInReach(hunter.transform.position, door, NEAR) && seesPlace(eyesOf(hunter), door.setY(door.y + CHEST));
    if (!isSeen) return;
    hunter.bttree?.database.setData("ScareTarget", player);
    player.stateSystem.isFoundOut = this.isWarned && random.next() < TORN_OUT;
    this.isWarned = true;
  }
}

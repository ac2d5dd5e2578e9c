import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which a player is left alone who has shaken off a catcher, came out of a hide point or was helped up; the same after a blow in the last so many ms. */
const ALONE = 2500;
const OTHERS_FIRST = 22_000;
const SHAKEN = 90_000;
/** ms for which nobody is sent to who has just begun to fill a crystal: some of it must be worth the way. */
const WORKS = 18_000;
/** What is left of these times with so many crystals lit: the nearer the way out, the less rest. */
const REST = [1, 0.8, 0.5, 0.25, 0.1];
/** Metres from which a catcher counts as company, and from the player to those whom it looks for in his place. */
const NEAR = 10;
const APART = 15;

/**
 * Sends the catcher to a player whom it hasn't met for a while: by its rounds alone some would never see it, and others
 * would see nothing else. Whom it has struck it leaves alone for longer, and looks for the friends meanwhile.
 */
export class StalkSystem extends GlobalSystem {
  private metAt = -Infinity;
  private idleAt = -Infinity;
  /** Where it was sent to the player. */
  private errand: Vector3 | undefined;

  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    const { roleEntity: player, bossMonsterEntities: [catcher], calm, mapMgr } = this.match;
    const { isUp, isHide, isOut, isControlMachine, struckAt } = player.stateSystem;
    if (calm.isOn || !mapMgr.curMap.bossIsShow || !catcher?.inScene || catcher.isPause || isOut) return;
    const { now } = matchTimer;
    const { hatredSystem } = catcher;
    const place = player.transform.position;
    if (!isUp || isHide || hunterOf(player) || isInReach(catcher.transform.position, place, NEAR)) this.metAt = now;
    if (!isControlMachine) this.idleAt = now;
    if (hatredSystem.target) return;
    const isShaken = now - struckAt < SHAKEN;
    const rest = REST[this.match.machines.filter(({ ismachine, state }) => ismachine && state === MachineState.triggered).length];
    const isAtWork = isShaken && isControlMachine && now - this.idleAt < WORKS * rest;
    const hasPeace = isAtWork || now - this.metAt < (isShaken ? OTHERS_FIRST * rest : ALONE);
    if (hasPeace && this.errand && hatredSystem.lostTrack === this.errand) hatredSystem.lostTrack = undefined;
    if (hatredSystem.lostTrack) return;
    if (!hasPeace) hatredSystem.lostTrack = this.errand = place;
    else if (isShaken) hatredSystem.lostTrack = this.findOther(catcher);
  }

  /** The nearest friend that runs about, and isn't with the player. */
  private findOther({ transform }: GameEntity): Vector3 | undefined {
    const { roleEntity: player, hiderEntities } = this.match;
    const own = transform.position;
    const friends = hiderEntities.filter(({ isMainRole, stateSystem }) => !isMainRole && stateSystem.isUp && !stateSystem.isHide);
    return friends
      .map((friend) => friend.transform.position)
      .filter((place) => !isInReach(place, player.transform.position, APART))
      .sort((a, b) => roughWay(a, own) - roughWay(b, own))[0];
  }
}

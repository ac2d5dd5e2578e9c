import { SoundMgr } from "../../src/core/SoundMgr.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { AnimationTable } from "../../src/framework/entity/AnimationTable.ts";
import type { Match } from "../../src/world/Match.ts";
import type { SilentHud } from "../silentHud.ts";
import type { TensionReport } from "./MatchReport.ts";

/** Shortest time between two hunts, in ms. */
const HUNT_INTERVAL = 8000;
/** Shortest time between the first heartbeat and a hunt that doesn't surprise the player, in ms. */
const WARNING_TIME = 2000;
/** Prefix of the hunters' footsteps in the sound table. */
const FOOTSTEP_SOUND = "monsterFootstep";
/** Metres from which the castle's music drowns footsteps. */
const HEARING_DISTANCE = 30;
/** Length of the calm that isn't dull yet, in ms. */
const PLEASANT_CALM = 20_000;

/** Adds up the periods of calm that last longer than `PLEASANT_CALM`. Times are in ms. */
class CalmTimer {
  dullTime = 0;
  private start = 0;

  begin(now: number): void {
    this.start = now;
  }

  end(now: number): void {
    if (now - this.start > PLEASANT_CALM) this.dullTime += now - this.start;
    this.begin(now);
  }
}

/** Measures the tension for a player who hides, from the catcher's appearance until the player is out. */
export class TensionWatch {
  /** ms of play so far. */
  private playTime = 0;
  /** ms of play until the first hunt. */
  private peace = Infinity;
  /** Calm without heartbeat and footsteps. */
  private readonly silence = new CalmTimer();
  /** Calm without heartbeat. */
  private readonly quietHeart = new CalmTimer();
  private hearsSteps = false;
  private scares = 0;
  private surprises = 0;
  private escapes = 0;
  private readonly warnings: number[] = [];
  /** Start of the present heartbeat. */
  private heartbeatStart: number | undefined;
  /** Last time at which the heart was racing. */
  private lastRacing = -Infinity;
  /** Start of a hunt whose music hasn't begun yet. */
  private huntStart: number | undefined;
  private isScared = false;

  constructor(
    private readonly match: Match,
    private readonly hud: SilentHud,
  ) {
    const sounds = SoundMgr.instance;
    sounds.playSoundByName = (name, delay, loops, volume, way) => {
      const place = name.startsWith(FOOTSTEP_SOUND) ? way?.place?.position : undefined;
      this.hearsSteps ||=
        place !== undefined && match.roleEntity.transform.position.distanceTo(place) < HEARING_DISTANCE;
      return SoundMgr.prototype.playSoundByName.call(sounds, name, delay, loops, volume, way);
    };
  }

  get report(): TensionReport {
    const { playTime, silence, quietHeart, scares, surprises, escapes, warnings } = this;
    const dullShare = ({ dullTime }: CalmTimer) => dullTime / Math.max(1, playTime);
    return {
      peace: this.peace / 1000,
      dull: dullShare(silence),
      heartless: dullShare(quietHeart),
      scares,
      surprises,
      escapes,
      warnings,
    };
  }

  /** Stops listening to sounds. */
  end(): void {
    delete (SoundMgr.instance as Partial<SoundMgr>).playSoundByName;
  }

  /** Called in each tick. */
  look(): void {
    const { roleEntity, mapMgr } = this.match;
    const { now, delta } = matchTimer;
    if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return this.skip(now);
    const [heart, isRacing, music] = (this.hud.told.get("hearDread") ?? [0, false, 0]) as Parameters<
      SilentHud["hearDread"]
    >;
    this.playTime += delta;
    this.lookForHunts(now, isRacing, music === 1);
    this.heartbeatStart = heart ? (this.heartbeatStart ?? now) : undefined;
    const isInFear = this.heartbeatStart !== undefined || !roleEntity.stateSystem.isUp;
    if (isInFear) this.quietHeart.end(now);
    if (isInFear || this.hearsSteps) this.silence.end(now);
    this.hearsSteps = false;
    const isScared = this.match.monsterCampEntities.some(
      ({ curAniName }) => curAniName === AnimationTable.monster.scare.name,
    );
    if (isScared && !this.isScared) this.scares++;
    this.isScared = isScared;
  }

  private lookForHunts(now: number, isRacing: boolean, isChase: boolean): void {
    const isNew = isRacing && now - this.lastRacing > HUNT_INTERVAL && !this.match.roleEntity.stateSystem.isHide;
    if (isRacing) {
      this.lastRacing = now;
      this.peace = Math.min(this.peace, this.playTime);
    }
    if (isNew) {
      this.huntStart = now;
      if (this.heartbeatStart === undefined || now - this.heartbeatStart < WARNING_TIME) this.surprises++;
    }
    if (this.huntStart === undefined) return;
    if (isChase) this.warnings.push((now - this.huntStart) / 1000);
    else if (now - this.lastRacing > HUNT_INTERVAL) this.escapes++;
    else return;
    this.huntStart = undefined;
  }

  /** Leaves out time in which the player isn't in the match. */
  private skip(now: number): void {
    this.silence.begin(now);
    this.quietHeart.begin(now);
  }
}

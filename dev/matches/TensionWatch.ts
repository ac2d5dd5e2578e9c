import { SoundMgr } from "../../src/core/SoundMgr.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { AnimationTable } from "../../src/framework/entity/AnimationTable.ts";
import type { Match } from "../../src/world/Match.ts";
import type { SilentHud } from "../silentHud.ts";
import { Calm } from "./Calm.ts";
import type { TensionReport } from "./MatchReport.ts";

/** ms at least between two hunts. */
const APART = 8000;
/** ms for which the heart must have told of a hunter, or being noticed comes out of the blue. */
const SUDDEN = 2000;
/** How the sound table calls the steps of the hunters' side, and metres from which they go under in the castle's music. */
const STEPS = "monsterFootstep";
const EARSHOT = 30;

/** Measures how a hider's fear comes and goes, from the catcher's birth until the player is out. */
export class TensionWatch {
  private whole = 0;
  /** ms of play until somebody was after the player for the first time. */
  private peace = Infinity;
  /** Without a sign of a hunter, and without the heart alone. */
  private readonly calm = new Calm();
  private readonly ease = new Calm();
  private hearsSteps = false;
  private scares = 0;
  private surprises = 0;
  private escapes = 0;
  private readonly warnings: number[] = [];
  private heardSince: number | undefined;
  private lastRaced = -Infinity;
  /** Since when the heart races for a hunt whose music hasn't begun. */
  private racesSince: number | undefined;
  private isScared = false;

  constructor(
    private readonly match: Match,
    private readonly hud: SilentHud,
  ) {
    const sounds = SoundMgr.instance;
    // The game plays only steps that reach the player.
    sounds.playSoundByName = (name, delay, loops, volume, way) => {
      const place = name.startsWith(STEPS) ? way?.place?.position : undefined;
      this.hearsSteps ||= place !== undefined && match.roleEntity.transform.position.distanceTo(place) < EARSHOT;
      return SoundMgr.prototype.playSoundByName.call(sounds, name, delay, loops, volume, way);
    };
  }

  get report(): TensionReport {
    const { whole, calm, ease, scares, surprises, escapes, warnings } = this;
    const share = ({ dull }: Calm) => dull / Math.max(1, whole);
    return { peace: this.peace / 1000, dull: share(calm), heartless: share(ease), scares, surprises, escapes, warnings };
  }

  /** Nothing is listened to any more. */
  end(): void {
    delete (SoundMgr.instance as Partial<SoundMgr>).playSoundByName;
  }

  /** Called in each tick. */
  look(): void {
    const { roleEntity, mapMgr } = this.match;
    const { now, delta } = matchTimer;
    if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return this.skip(now);
    const [heart, isRacing, music] = (this.hud.told.get("hearDread") ?? [0, false, 0]) as Parameters<SilentHud["hearDread"]>;
    this.whole += delta;
    this.lookForHunts(now, isRacing, music === 1);
    this.heardSince = heart ? (this.heardSince ?? now) : undefined;
    const isInFear = this.heardSince !== undefined || !roleEntity.stateSystem.isUp;
    if (isInFear) this.ease.end(now);
    if (isInFear || this.hearsSteps) this.calm.end(now);
    this.hearsSteps = false;
    const isScared = this.match.monsterCampEntities.some(({ curAniName }) => curAniName === AnimationTable.monster.scare.name);
    if (isScared && !this.isScared) this.scares++;
    this.isScared = isScared;
  }

  private lookForHunts(now: number, isRacing: boolean, isChase: boolean): void {
    const isNew = isRacing && now - this.lastRaced > APART && !this.match.roleEntity.stateSystem.isHide;
    if (isRacing) {
      this.lastRaced = now;
      this.peace = Math.min(this.peace, this.whole);
    }
    if (isNew) {
      this.racesSince = now;
      if (this.heardSince === undefined || now - this.heardSince < SUDDEN) this.surprises++;
    }
    if (this.racesSince === undefined) return;
    if (isChase) this.warnings.push((now - this.racesSince) / 1000);
    else if (now - this.lastRaced > APART) this.escapes++;
    else return;
    this.racesSince = undefined;
  }

  /** The player isn't in the match. */
  private skip(now: number): void {
    this.calm.begin(now);
    this.ease.begin(now);
  }
}

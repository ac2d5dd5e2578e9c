import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { Vector3 } from "../engine/space/Vector3.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import type { BTDataKey } from "../framework/tree/BTDataKey.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { Concealment } from "./state/Concealment.ts";
import { Lifetime } from "./state/Lifetime.ts";
import { SoulDrain } from "./state/SoulDrain.ts";
import { standBy } from "./state/standBy.ts";

/** Quaternion parts below which nobody leans. */
const UPRIGHT = 0.001;
/** ms for which computer hunters let somebody run whom one of them has struck; and for which who was helped up can step out of a trap, and is left alone. */
const RESPITE = 3000;
const RISING = 3000;
const PEACE = 8000;
/** The same for whom strings have led to its hunter, or a club has stunned, once that is over. */
const RECOVERS = 1500;
/** Share of its soul that a rescue gives back at the least: else the next circle would end it at once. A player's taps hold more of it. */
const RESCUED_SOUL = { player: 0.12, other: 1 / 3 };
/** ms by which each tap of a player shortens the time for which the circle burns. */
const BEATS = 150;
/** ms for which hunters notice a player only from near by: after it came out of a hide point, and after a friend has helped it up. */
const SLIPS = 6000;
const STAGGERS = 20_000;
/** What a hider is on its way to. */
const ERRANDS = ["TargetHidePoint", "ExTargetHidePoint", "TargetMahine", "PickProp"] as const satisfies BTDataKey[];

/** How a character is, and what happens to it by itself. */
export class StateSystem extends EntitySystem {
  /** Walks upright; crouches. */
  isMove = false;
  isSneak = false;
  isMoveToProp = false;
  isPickProp = false;
  isControlMachine = false;
  isDrink = false;

  /** Sits in a hide point. */
  isHide = false;
  /** ms of the match's clock at which it came out of one, and where the player last did. */
  leftHidingAt = -Infinity;
  cameOutAt: Vector3 | undefined;
  /** Climbs out of it, or is being torn out: it can be struck. */
  isComingOut = false;
  /** Its hunter has seen where it hides, and will tear it out of there. */
  isFoundOut = false;
  /** The player's catcher has struck its hide point: it can't bear that. */
  isDrivenOut = false;
  /** Unseen through its own skill. */
  isTransparent = false;
  /** Stands in smoke; isn't sensed by its nearness, through smoke or a potion. */
  is30104 = false;
  is30105 = false;
  /** @agreed */
  isRevealed = false;

  /** Knocked down; being turned into a puppet; out of the match; escaped. */
  isFall = false;
  isAbsorb = false;
  isDead = false;
  isClear = false;
  isBeTreat = false;
  /** @agreed */
  isBraveMoveToTreat = false;
  /** Knocked down by a skill, and the health that a rescue gives back: -1 for the usual share. */
  skillFall = false;
  rescueHp = -1;

  /** Reels from a hit; is pushed by one. */
  isBeHit = false;
  beAttackMove = false;
  isEnterbsorb = false;
  isBeControl = false;
  /** ms of the match's clock at which a player was led like that, or stunned, last. */
  helplessAt = -Infinity;
  /** Is about to be elsewhere: it can't hide meanwhile. */
  isTeleport = false;
  /** Is towed; tows somebody. `pullSpeed`: metres a tick. */
  beTraction = false;
  TractionOther = false;
  /** ms of the match's clock at which a called robot clung to it. */
  seizedAt = -Infinity;
  /** Threads pull it up, which its hunter wants to see. */
  isPulledUp = false;
  pullSpeed = 0.3;

  /** By the `id` of each catcher: does it see, or hear, the player? */
  beseen: Record<number, boolean> = {};
  beheard: Record<number, boolean> = {};
  /** Doesn't care who hunts it. */
  oddsBlocked = false;
  /** Place among its targets of whom a catcher hears alone; -1: everybody. */
  isbeBuff700601002Index = -1;

  /** Soul left, and the share already lost by a computer hider. */
  toPuppetEnergy = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "soulFeederParam_maxEnergy")!;
  toPuppetProgress = 0;
  /** The soul that a circle takes in a second: a share of what is left, and so many points. Resisting slows it down. */
  soulFeederParamA = 0;
  soulFeederParamB = 5;
  toPuppetScale = 1;
  /** How much a tap slows it, and for how many ms. */
  struggleScale = 1;
  struggleTime = 0;
  isStruggling = false;
  /** ms of the match's clock at which the circle round it vanishes. */
  circleEnd = 0;

  /** ms of the match's clock at which it was struck, and helped up. */
  struckAt = -Infinity;
  private risenAt = -Infinity;
  private readonly soulFeederParam_maxEnergy = this.toPuppetEnergy;
  private readonly concealment = new Concealment(this.entity);
  private readonly lifetime = new Lifetime(this.entity);
  private readonly soulDrain = new SoulDrain(this.entity);

  /** Lost, or escaped: it takes no part any more. */
  get isOut(): boolean {
    return this.isDead || this.isClear;
  }

  /** Takes part, on its own feet. */
  get isUp(): boolean {
    return !this.isOut && !this.isAbsorb && !this.isFall;
  }

  /** Lies on the floor, and can still be saved. */
  get isDown(): boolean {
    return this.isFall && !this.isOut;
  }

  /** Has just been helped up: no trap closes round it yet. */
  get isRising(): boolean {
    return matchTimer.now - this.risenAt < RISING;
  }

  /** A player has hidden well or was helped up, and gets away from there. */
  get slipsAway(): boolean {
    const { now } = matchTimer;
    return this.entity.isMainRole && (now - this.leftHidingAt < SLIPS || now - this.risenAt < STAGGERS);
  }

  /** A player can do nothing, or could do nothing until a moment ago. */
  get isHelpless(): boolean {
    return matchTimer.now - this.helplessAt < RECOVERS;
  }

  /** A friend has helped it up: computer hunters turn to others for a while. */
  get isAtPeace(): boolean {
    return matchTimer.now - this.risenAt < PEACE;
  }

  /** Computer hunters hold their blows at the player: several of them would leave it no way out. */
  get isSpared(): boolean {
    return this.isHelpless || this.isRising || matchTimer.now - this.struckAt < RESPITE;
  }

  /** The same as `isHide`. */
  get isHiding(): boolean {
    return this.isHide;
  }

  canBeAttack(): boolean {
    const gone = this.isOut || this.isAbsorb || (this.isHide && !this.isComingOut);
    return !gone && this.entity.attrSystem.healthPoint > 0;
  }

  /** Only who is still in the match can be revealed. */
  canAddBuff(id: number): boolean {
    return id === BuffId.Revealed && !this.isOut;
  }

  /** On its way to something, for which it breaks off the use of a prop. */
  canBreakSkillBehavior(): boolean {
    const database = this.entity.bttree?.database;
    return database !== undefined && ERRANDS.some((slot) => database.getDataByName(slot) != null);
  }

  /** Nobody drinks without an errand, with full hands, or while a friend waits for help. */
  cannotDrink(): boolean {
    const isHelpless = !this.isUp || this.entity.attrSystem.healthPoint <= 0;
    const isBusy = this.isHide || this.isControlMachine || this.beAttackMove || this.isDrink;
    const isAwaited = this.entity.bttree?.database.getDataByName("TreatTarget") != null;
    return isHelpless || isBusy || isAwaited || !this.canBreakSkillBehavior();
  }

  /** Share of the soul that is left. */
  getPercentAnti(): number {
    return Math.min(1, Math.max(0, this.toPuppetEnergy / this.soulFeederParam_maxEnergy));
  }

  /** Soul that a circle takes in a second. */
  getDrain(): number {
    return (this.toPuppetEnergy * this.soulFeederParamA + this.soulFeederParamB) * this.toPuppetScale;
  }

  /** ms until it is a puppet. */
  getPuppetTimeLeft(): number {
    return (this.toPuppetEnergy / this.getDrain()) * 1000;
  }

  get secondsInCircle(): number {
    return Math.max(0, Math.ceil((this.circleEnd - matchTimer.now) / 1000));
  }

  /** Somebody has helped it up. */
  rise(): void {
    this.risenAt = matchTimer.now;
    const share = RESCUED_SOUL[this.entity.isMainRole ? "player" : "other"];
    this.toPuppetEnergy = Math.max(this.toPuppetEnergy, this.soulFeederParam_maxEnergy * share);
  }

  /** It resists. A player beats out the flames, too. */
  onStruggleTap(): void {
    if (this.isBeTreat) return;
    if (this.entity.isMainRole) this.circleEnd -= BEATS;
    this.toPuppetScale = this.struggleScale;
    this.isStruggling = true;
    matchTimer.once(this.struggleTime, this, this.reduceProgress);
  }

  /** What shows that its soul is being taken. */
  removeAbsorbEff(): void {
    this.entity.bttree?.database.setData("AbsorbOrder", null);
    this.soulDrain.removeLine();
  }

  /** @agreed */
  clearTowed(): void {
    this.beTraction = false;
  }

  /** Leaves the match where it stands, until it is called again. */
  toStandby(): void {
    this.lifetime.end();
    standBy(this.entity);
  }

  override _update(): void {
    const { entity } = this;
    const { match, roleData, isMainRole } = entity;
    if (match.gameMgr.isPattern(PatternType.Guide) && !isMainRole) return;
    this.standUpright();
    this.concealment.update();
    this.lifetime.update();
    if (roleData.type !== EntityType.Player) return;
    this.soulDrain.update();
    if (!isMainRole) return;
    if (this.isBeControl || entity.attrSystem.hasBuff(BuffId.Stunned)) this.helplessAt = matchTimer.now;
    const [seen, heard] = [this.beseen, this.beheard].map((catchers) => Object.values(catchers).includes(true));
    match.gameViewMgr.showRoleIndicationTip(seen, heard);
  }

  /** Blows and slopes may tilt a character. */
  private standUpright(): void {
    const { transform } = this.entity;
    const { x, y, z, w } = transform.localRotation;
    if (Math.abs(x) > UPRIGHT || Math.abs(z) > UPRIGHT) transform.localRotation = { x: 0, y, z: 0, w };
  }

  private reduceProgress(): void {
    this.toPuppetScale = 1;
    this.isStruggling = false;
  }
}

import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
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

/** Largest x or z of the rotation's quaternion for a character that stands upright. */
const UPRIGHT_TOLERANCE = 0.001;
/** Slots of the tree's database with a hider's present goal. */
const GOAL_SLOTS = ["TargetHidePoint", "ExTargetHidePoint", "TargetMahine", "PickProp"] as const satisfies BTDataKey[];

/** Postures exclude each other: a hider that is knocked down no longer hides. */
type Posture = "up" | "hidden" | "fallen" | "dead" | "escaped";

/** Condition of a character, which its tree, skills and buffs read and write. */
export class StateSystem extends EntitySystem {
  private posture: Posture = "up";
  /** Walks or runs upright. */
  isMove = false;
  /** Crouches. */
  isSneak = false;
  isMoveToProp = false;
  isPickProp = false;
  isControlMachine = false;
  isDrink = false;

  /** Climbs out of a hide point. */
  isComingOut = false;
  /** Is invisible by its own skill. */
  isTransparent = false;
  /** Is hidden by smoke: catchers don't see it. */
  is30104 = false;
  /** Has drunk the stealth potion: catchers don't hear it. */
  is30105 = false;
  /** @agreed */
  isRevealed = false;

  /** Lies in a circle that takes its soul. */
  isAbsorb = false;
  /** Is being rescued. */
  isBeTreat = false;
  /** @agreed */
  isBraveMoveToTreat = false;
  /** Has been knocked down by a skill. */
  skillFall = false;
  /** Health after a rescue; -1 for the usual share. */
  rescueHp = -1;

  /** Reels from a hit. */
  isBeHit = false;
  /** Is pushed by a hit. */
  beAttackMove = false;
  isEnterbsorb = false;
  isBeControl = false;
  /** Is about to teleport, and can't hide meanwhile. */
  isTeleport = false;
  /** Is towed. */
  beTraction = false;
  /** Tows a hider. */
  TractionOther = false;
  /** Speed at which it is towed, in metres a tick. */
  pullSpeed = 0.3;

  /** For each catcher's `id`: whether it sees the player. */
  beseen: Record<number, boolean> = {};
  /** For each catcher's `id`: whether it hears the player. */
  beheard: Record<number, boolean> = {};
  /** Never flees from a hunter. */
  oddsBlocked = false;
  /** Index of the only target that a catcher hears; -1 if it hears all. */
  isbeBuff700601002Index = -1;

  /** Energy of the soul that is left. */
  toPuppetEnergy = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "soulFeederParam_maxEnergy")!;
  /** Share of the soul that a computer hider has lost. */
  toPuppetProgress = 0;
  /** Share of the energy that a circle takes in a second. */
  soulFeederParamA = 0;
  /** Energy that a circle takes in a second, in addition to the share. */
  soulFeederParamB = 5;
  /** Factor on the drain. Resisting lowers it. */
  toPuppetScale = 1;
  /** Factor on the drain after a tap. */
  struggleScale = 1;
  /** Time for which a tap slows the drain, in ms. */
  struggleTime = 0;
  isStruggling = false;

  private readonly soulFeederParam_maxEnergy = this.toPuppetEnergy;
  private readonly concealment = new Concealment(this.entity);
  private readonly lifetime = new Lifetime(this.entity);
  private readonly soulDrain = new SoulDrain(this.entity);

  /** Sits in a hide point. */
  get isHide(): boolean {
    return this.posture === "hidden";
  }
  set isHide(on: boolean) {
    this.change("hidden", on);
  }

  /** Lies on the floor, and can be rescued. */
  get isFall(): boolean {
    return this.posture === "fallen";
  }
  set isFall(on: boolean) {
    this.change("fallen", on);
  }

  /** Is out of the match: a hider that lost, or a creature that waits for its call. */
  get isDead(): boolean {
    return this.posture === "dead";
  }
  set isDead(on: boolean) {
    this.change("dead", on);
  }

  /** Has escaped. */
  get isClear(): boolean {
    return this.posture === "escaped";
  }
  set isClear(on: boolean) {
    this.change("escaped", on);
  }

  /** Takes no part in the match any more, or not yet. */
  get isOut(): boolean {
    return this.isDead || this.isClear;
  }

  /** Takes part in the match, and stands on its feet. */
  get isUp(): boolean {
    return !this.isOut && !this.isFall && !this.isAbsorb;
  }

  /** Another name of `isHide`. */
  get isHiding(): boolean {
    return this.isHide;
  }

  canBeAttack(): boolean {
    const gone = this.isOut || this.isAbsorb || this.isHide;
    return !gone && this.entity.attrSystem.healthPoint > 0;
  }

  /** Whether the character can be revealed. */
  canAddBuff(id: number): boolean {
    return id === BuffId.Revealed && !this.isOut;
  }

  /** Whether the character has a goal that interrupts the use of a prop. */
  canBreakSkillBehavior(): boolean {
    const database = this.entity.bttree?.database;
    return database !== undefined && GOAL_SLOTS.some((slot) => database.getDataByName(slot) != null);
  }

  /** Whether something prevents a computer hider from drinking. It only drinks on its way to a goal. */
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

  /** Energy that a circle takes in a second. */
  getDrain(): number {
    return (this.toPuppetEnergy * this.soulFeederParamA + this.soulFeederParamB) * this.toPuppetScale;
  }

  /** ms until the hider becomes a puppet. */
  getPuppetTimeLeft(): number {
    return (this.toPuppetEnergy / this.getDrain()) * 1000;
  }

  /** Resistance of the player, which slows the drain for a while. */
  onStruggleTap(): void {
    if (this.isBeTreat) return;
    this.toPuppetScale = this.struggleScale;
    this.isStruggling = true;
    matchTimer.once(this.struggleTime, this, this.reduceProgress);
  }

  /** Removes the effect and the message of the conversion. */
  removeAbsorbEff(): void {
    this.entity.bttree?.database.setData("AbsorbOrder", null);
    this.soulDrain.removeLine();
  }

  /** @agreed */
  clearTowed(): void {
    this.beTraction = false;
  }

  /** Takes the character out of the match until its next call. */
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
    const [seen, heard] = [this.beseen, this.beheard].map((catchers) => Object.values(catchers).includes(true));
    match.gameViewMgr.showRoleIndicationTip(seen, heard);
  }

  private change(posture: Posture, on: boolean): void {
    if (on) this.posture = posture;
    else if (this.posture === posture) this.posture = "up";
  }

  /** Undoes the tilt after blows and on slopes. */
  private standUpright(): void {
    const { transform } = this.entity;
    const { x, y, z, w } = transform.localRotation;
    if (Math.abs(x) > UPRIGHT_TOLERANCE || Math.abs(z) > UPRIGHT_TOLERANCE)
      transform.localRotation = { x: 0, y, z: 0, w };
  }

  private reduceProgress(): void {
    this.toPuppetScale = 1;
    this.isStruggling = false;
  }
}

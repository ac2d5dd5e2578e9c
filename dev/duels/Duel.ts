import { CfgPath } from "../../src/core/CfgPath.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import type { PropRow } from "../../src/core/tables/prop.ts";
import { fixedVector } from "../../src/engine/space/fixedVector.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { faceAlong } from "../../src/framework/geometry/faceAlong.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { createPuppetEntity } from "../../src/modes/build/createPuppetEntity.ts";
import { giveProp } from "../../src/modes/build/giveProp.ts";
import { think } from "../../src/modes/build/think.ts";
import type { CastlePattern } from "../../src/modes/CastlePattern.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import { openTables } from "../openTables.ts";
import { type MatchOptions, type StartedMatch, startMatch } from "../startMatch.ts";
import { standingMind } from "./standingMind.ts";

/** Position of the user, in front of the gate with a free view through the hall. */
const USER_POSITION = fixedVector(0, 0, 5);
/** Direction from the user to its target. */
const FORWARD = fixedVector(0, 0, 1);
/** Yaw and pitch of the camera in degrees, behind the user and slightly to the side. */
const CAMERA_ANGLES = [205, 15] as const;
/** Metres between the user and its target. */
const TARGET_DISTANCE = 2.5;

/** Ticks in which both characters come to rest after a setup. */
const SETTLING_TIME = 60;
/** Ticks of the longest skill. */
const LONGEST_SKILL = 600;
const ORDERS = ["SelSkill", "roleSelfSkill", "CallEntity"] as const;

/** A skill, blow or prop that a character can use. */
export interface Move {
  name: string;
  /** Sets up the duel for this move; `Duel.prepare` by default. */
  before?(): void | Promise<void>;
  /** Gives the order for it, as a button does. */
  use(): void;
}

/** A match in which the player's character tries its moves on a target that stands still. All others are far away. */
export class Duel {
  readonly user: GameEntity;
  readonly foe: GameEntity;
  /** Character that makes the current move: the user, its creature or its puppet. */
  actor: GameEntity;
  private readonly orders: PlayerOrders;
  private puppet: GameEntity | undefined;

  private constructor(readonly started: StartedMatch) {
    const { roleEntity, hiderEntities, bossMonsterEntities } = started.match;
    this.user = roleEntity;
    this.foe = this.isHunt ? hiderEntities[0] : bossMonsterEntities[0];
    this.actor = this.user;
    this.orders = new PlayerOrders(this.user);
  }

  /** `skin`: id of a hider's or a catcher's skin. */
  static async start(skin: number, shown: Pick<MatchOptions, "hud" | "screens"> = {}): Promise<Duel> {
    await openTables();
    const isHunt = !ConfigMgr.instance.getSkinRoleCfgById(skin);
    const started = await startMatch({ skin, pattern: isHunt ? PatternType.CatcherIII : PatternType.Normal, ...shown });
    const { match, game } = started;
    for (const entity of match.allEntities)
      if (!entity.isMainRole && !match.CallRobotCampEntities.includes(entity)) think(entity, standingMind(entity));
    while (!(game.mode as CastlePattern).isGameStarted) await ticks.step();
    const duel = new Duel(started);
    duel.prepare();
    return duel;
  }

  get moves(): Move[] {
    return this.isHunt ? this.catcherMoves() : this.hiderMoves();
  }

  /** The user is still carrying out an order. */
  get isBusy(): boolean {
    return ORDERS.some((order) => this.orders.get(order));
  }

  /** Waits until the last move is over, then sets up the duel for the next one. */
  async setUp({ before = () => this.prepare() }: Move): Promise<void> {
    for (let tick = 0; tick < LONGEST_SKILL && this.isBusy; tick++) await ticks.step();
    this.actor = this.user;
    await before();
    await ticks.step(SETTLING_TIME);
  }

  /** Restores health, removes all buffs, and turns both characters to each other. */
  prepare(): void {
    const soul = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "soulFeederParam_maxEnergy")!;
    for (const { attrSystem, mind, skillSystem, stateSystem } of [this.user, this.foe]) {
      stateSystem.toPuppetEnergy = soul;
      attrSystem.removeAllBuff();
      attrSystem.setHpByRatio(1);
      skillSystem.clearHits();
      mind.reset();
    }
    this.face();
  }

  face(): void {
    const {
      user,
      foe,
      started: { match },
    } = this;
    const others = match.allEntities.filter((entity) => entity !== user && entity !== foe);
    for (const [i, { transform }] of others.entries())
      transform.position = match.machines[i % match.machines.length].checkPos;
    match.mapMgr.cameraScript.setCameraPos(...CAMERA_ANGLES);
    user.transform.position = USER_POSITION;
    foe.transform.position = USER_POSITION.clone().addScaledVector(FORWARD, TARGET_DISTANCE);
    faceAlong(user.transform, FORWARD);
    faceAlong(foe.transform, FORWARD.clone().negate());
  }

  private get isHunt(): boolean {
    return this.started.match.isPattern(PatternType.CatcherIII);
  }

  private hiderMoves(): Move[] {
    const { user, orders } = this;
    const { instance: tables } = ConfigMgr;
    const [own] = user.roleData.roleSkin.SpecialSkill;
    const props = Object.values<PropRow>(tables.getMap(CfgPath.prop)!).filter(({ skillID }) => skillID);
    return [
      {
        name: tables.getSkillById(own)!.skillShowName,
        use: () => orders.give("roleSelfSkill", user.skillSystem.getSelfSkillByKey(own)!),
      },
      { name: "dash", use: () => orders.useSkill(() => user.skillSystem.getGiftSkill()) },
      ...props.map(({ id, name }) => ({ name, use: () => this.useProp(id) })),
    ];
  }

  private useProp(id: number): void {
    const { propSystem } = this.user;
    propSystem.removePropByIndex(0);
    giveProp(this.user, id, 0);
    this.orders.useSkill(() => propSystem.suitPropEntities[0]!.skillData!.clone());
  }

  private catcherMoves(): Move[] {
    const {
      orders,
      foe,
      user: { skillSystem },
    } = this;
    const [creature] = this.started.match.monsterEntities;
    const leave = (health: number) => () => {
      this.prepare();
      foe.attrSystem.setHp(health);
    };
    const [weaken, lieThere] = [leave(1), leave(0)];
    return [
      { name: "strike", use: () => orders.useSkill(() => skillSystem.getAttkSkill()) },
      // Some skills need the buff that a blow leaves on its victim.
      { name: "skill", before: () => this.face(), use: () => orders.useSkill(() => skillSystem.getGiftSkill()) },
      { name: "last blow", before: weaken, use: () => orders.useSkill(() => skillSystem.getAttkSkill()) },
      { name: "circle", before: lieThere, use: () => orders.useSkill(() => skillSystem.getTransSkill()) },
      { name: "tow", before: lieThere, use: () => orders.useSkill(() => skillSystem.getTractionSkill()) },
      { name: "call", use: () => orders.give("CallEntity", creature) },
      { name: "creature strikes", before: () => this.bringIn(creature), use: () => this.strikeAlone() },
      {
        name: "puppet strikes",
        before: async () => this.bringIn(await this.makePuppet()),
        use: () => this.strikeAlone(),
      },
    ];
  }

  /** Turns a distant hider into a puppet, once for all moves. */
  private async makePuppet(): Promise<GameEntity> {
    const { match } = this.started;
    if (this.puppet) return this.puppet;
    void createPuppetEntity(match, match.hiderEntities.at(-1)!);
    const puppet = match.monsterEntities.at(-1)!;
    think(puppet, standingMind(puppet));
    while (puppet.isPause) await ticks.step();
    return (this.puppet = puppet);
  }

  /** Puts a helper into the user's place, and the user behind it. */
  private bringIn(helper: GameEntity): void {
    this.prepare();
    this.actor = helper;
    helper.inScene = helper.checkOb = helper.model.active = true;
    helper.setPause(false);
    helper.transform.position = USER_POSITION;
    faceAlong(helper.transform, FORWARD);
    this.user.transform.position = USER_POSITION.clone().addScaledVector(FORWARD, -TARGET_DISTANCE);
  }

  private strikeAlone(): void {
    const { mind, skillSystem } = this.actor;
    mind.database.setData("SelSkill", skillSystem.getAttkSkill() ?? null);
  }
}

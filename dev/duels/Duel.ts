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

/** Below the gate, with a free view through the hall. */
const PLACE = fixedVector(0, 0, 5);
const AHEAD = fixedVector(0, 0, 1);
/** Degrees: from behind the user, a little aside, so that both are seen. */
const VIEW = [205, 15] as const;
/** Metres between the two. */
const APART = 2.5;

/** Ticks until who stands or falls there has come to rest. */
const SETTLED = 60;
/** Ticks in which every skill is over. */
const LONGEST = 600;
const ORDERS = ["SelSkill", "roleSelfSkill", "CallEntity"] as const;

/** One thing that a character can do. */
export interface Move {
  name: string;
  /** Sets the two up for it; without it both are whole and face each other. */
  before?(): void | Promise<void>;
  /** Orders it, as a button does. */
  use(): void;
}

/** A match in which the player's character tries its skills on somebody who stands before it. All others stand far off. */
export class Duel {
  readonly user: GameEntity;
  readonly foe: GameEntity;
  /** Who does the present move: the user, or one that it has brought along. */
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

  /** `skin`: a hider's, or a catcher's. */
  static async start(skin: number, shown: Pick<MatchOptions, "hud" | "screens"> = {}): Promise<Duel> {
    await openTables();
    const isHunt = !ConfigMgr.instance.getSkinRoleCfgById(skin);
    const started = await startMatch({ skin, pattern: isHunt ? PatternType.CatcherIII : PatternType.Normal, ...shown });
    const { match, game } = started;
    for (const entity of match.allEntities) if (!entity.isMainRole && !match.CallRobotCampEntities.includes(entity)) think(entity, standingMind(entity));
    while (!(game.mode as CastlePattern).isGameStarted) await ticks.step();
    const duel = new Duel(started);
    duel.prepare();
    return duel;
  }

  get moves(): Move[] {
    return this.isHunt ? this.catcherMoves() : this.hiderMoves();
  }

  /** Its user still does something that it was told. */
  get isBusy(): boolean {
    return ORDERS.some((order) => this.orders.get(order));
  }

  /** Sets both up as a move needs them, once the last one is over. */
  async setUp({ before = () => this.prepare() }: Move): Promise<void> {
    for (let tick = 0; tick < LONGEST && this.isBusy; tick++) await ticks.step();
    this.actor = this.user;
    await before();
    await ticks.step(SETTLED);
  }

  /** Both are whole, carry nothing, and face each other. */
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
    const { user, foe, started: { match } } = this;
    const others = match.allEntities.filter((entity) => entity !== user && entity !== foe);
    for (const [i, { transform }] of others.entries()) transform.position = match.machines[i % match.machines.length].checkPos;
    match.mapMgr.cameraScript.setCameraPos(...VIEW);
    user.transform.position = PLACE;
    foe.transform.position = PLACE.clone().addScaledVector(AHEAD, APART);
    faceAlong(user.transform, AHEAD);
    faceAlong(foe.transform, AHEAD.clone().negate());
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
      { name: tables.getSkillById(own)!.skillShowName, use: () => orders.give("roleSelfSkill", user.skillSystem.getSelfSkillByKey(own)!) },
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
    const { orders, foe, user: { skillSystem } } = this;
    const [creature] = this.started.match.monsterEntities;
    const leave = (health: number) => () => {
      this.prepare();
      foe.attrSystem.setHp(health);
    };
    const [weaken, lieThere] = [leave(1), leave(0)];
    return [
      { name: "strike", use: () => orders.useSkill(() => skillSystem.getAttkSkill()) },
      // Some need what a blow has left on its victim.
      { name: "skill", before: () => this.face(), use: () => orders.useSkill(() => skillSystem.getGiftSkill()) },
      { name: "last blow", before: weaken, use: () => orders.useSkill(() => skillSystem.getAttkSkill()) },
      { name: "circle", before: lieThere, use: () => orders.useSkill(() => skillSystem.getTransSkill()) },
      { name: "tow", before: lieThere, use: () => orders.useSkill(() => skillSystem.getTractionSkill()) },
      { name: "call", use: () => orders.give("CallEntity", creature) },
      { name: "creature strikes", before: () => this.bringIn(creature), use: () => this.strikeAlone() },
      { name: "puppet strikes", before: async () => this.bringIn(await this.makePuppet()), use: () => this.strikeAlone() },
    ];
  }

  /** Made of a hider who stands far off. */
  private async makePuppet(): Promise<GameEntity> {
    const { match } = this.started;
    if (this.puppet) return this.puppet;
    void createPuppetEntity(match, match.hiderEntities.at(-1)!);
    const puppet = match.monsterEntities.at(-1)!;
    think(puppet, standingMind(puppet));
    while (puppet.isPause) await ticks.step();
    return (this.puppet = puppet);
  }

  /** Where its catcher stood, who steps back. */
  private bringIn(helper: GameEntity): void {
    this.prepare();
    this.actor = helper;
    helper.inScene = helper.checkOb = helper.model.active = true;
    helper.setPause(false);
    helper.transform.position = PLACE;
    faceAlong(helper.transform, AHEAD);
    this.user.transform.position = PLACE.clone().addScaledVector(AHEAD, -APART);
  }

  private strikeAlone(): void {
    const { mind, skillSystem } = this.actor;
    mind.database.setData("SelSkill", skillSystem.getAttkSkill() ?? null);
  }
}

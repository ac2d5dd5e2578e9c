import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { PropId } from "../../framework/records/PropId.ts";
import { couldCome } from "../../systems/couldCome.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import { hidePointsBeside } from "../play/hidePointsBeside.ts";
import { isInPicture } from "../play/isInPicture.ts";
import type { LastHunt } from "../play/LastHunt.ts";
import { mayUseProps } from "./mayUseProps.ts";

/** Metres to the nearest hunter from which on sneaking is of use. */
const SNEAKS = 12;
/** Metres from which one strikes, and that it runs in a second: what takes a moment has to be done by then. And seconds in which one reads that, and finds the button. */
const BLOW = 3;
const CHASE = 5;
const READS = 1.5;
/** Metres from which on nobody has to be told so. */
const FAR = 30;
/** Metres from the middle of a ring of fire from which one wonders about it. */
const CIRCLE = 7;
/** The same for a trap: one has to read of it in time. */
const TRAP = 11;
/** And from a hunter who comes towards him, and cosine of the angle beside his way within which he runs into its arms. */
const MEETS = 15;
const TOWARDS = 0.7;
/** How loud the player's heart has to be for a hunter to be near. */
const LOUD = 0.3;

/** How it stands with a player who hides: what hints say is true only as long as this is. */
export class Plight {
  constructor(
    private readonly match: Match,
    private readonly hunt: LastHunt,
  ) {}

  /** ms since the crystals appeared; before, one may run ahead for a moment. */
  get age(): number {
    return this.match.mapMgr.curMap.huntTime;
  }

  get sneaks(): boolean {
    return this.match.keyBoardInput.click_SneakBtn;
  }

  /** Who sneaks before a hunter's feet is caught. */
  get isFar(): boolean {
    const { monsterCampEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    return monsterCampEntities.every(({ inScene, transform }) => !inScene || transform.position.distanceTo(here) > SNEAKS);
  }

  get isPulled(): boolean {
    return this.match.roleEntity.stateSystem.isBeControl;
  }

  /** By a hunter's skill, wherever one is and whatever one does. */
  get isRevealed(): boolean {
    return this.match.roleEntity.attrSystem.hasBuff(BuffId.Revealed);
  }

  /** By somebody who isn't after the player yet, and wouldn't be if the player were careful. */
  isNoticed(sense: "beseen" | "beheard"): boolean {
    return !this.hunt.isOn && !this.isRevealed && Object.values(this.match.roleEntity.stateSystem[sense]).includes(true);
  }

  /** Is hurt, carries a potion, and has the time for it. */
  get mayDrink(): boolean {
    const { attrSystem, propSystem } = this.match.roleEntity;
    return mayUseProps(this.match.roleEntity) && !this.isHunted && dreadOf(this.match) < LOUD && !this.sneaks && !attrSystem.isFullHp() && propSystem.suitPropEntities.some((prop) => prop?.cfg.id === PropId.HealthPotion);
  }

  /** The hunter is far enough for a skill or a prop that takes a moment. */
  hasTimeFor(id: number): boolean {
    const { metresToHunter: metres } = this;
    const needs = ((ConfigMgr.instance.getSkillById(id)?.skillActionTime ?? Infinity) / 1000 + READS) * CHASE;
    return metres > needs + BLOW && metres < FAR && !this.sneaks && !this.isGateOpen && !this.match.roleEntity.stateSystem.isControlMachine;
  }

  /** Wants to run while a skill or a prop still holds him. */
  get isRooted(): boolean {
    const { mind, stateSystem } = this.match.roleEntity;
    const use = mind.database.getDataByName("roleSelfSkill") ?? mind.database.getDataByName("SelSkill");
    return Boolean(use) && !stateSystem.isMove && this.match.keyBoardInput.rockerPer > 0;
  }

  /** A face in a red ring tells of somebody who could come; the detective's skill shows faces without one. */
  get isWarned(): boolean {
    const { roleEntity, monsterCampEntities } = this.match;
    return !roleEntity.attrSystem.hasBuff(BuffId.Clairvoyant) && monsterCampEntities.some((foe) => foe.inScene && couldCome(foe, roleEntity));
  }

  /** There is no face at the edge then. */
  get seesHunter(): boolean {
    const { roleEntity, monsterCampEntities } = this.match;
    const isSeen = (foe: GameEntity) => foe.inScene && foe.model.active && isInPicture(foe) && hasFreeView(eyesOf(roleEntity), foe);
    return foesInView(this.match).length > 0 || monsterCampEntities.some(isSeen);
  }

  /** Runs into a hunter's arms. */
  get meetsHunter(): boolean {
    const { roleEntity: me, monsterCampEntities } = this.match;
    const look = me.transform.forward.negate().setY(0).normalize();
    const isAhead = ({ transform }: GameEntity) => {
      const way = transform.position.sub(me.transform.position).setY(0);
      return way.length() < MEETS && way.normalize().dot(look) > TOWARDS;
    };
    return me.stateSystem.isMove && monsterCampEntities.some((foe) => foe.inScene && foe.model.active && isAhead(foe) && hasFreeView(eyesOf(me), foe));
  }

  /** Carries something. */
  get hasProp(): boolean {
    return this.match.roleEntity.propSystem.suitPropEntities.some(Boolean);
  }

  /** One that works before the hunter is there. */
  get hasTimeForProp(): boolean {
    return this.match.roleEntity.propSystem.suitPropEntities.some((prop) => prop && this.hasTimeFor(prop.cfg.id));
  }

  get isHunted(): boolean {
    return hunterOf(this.match.roleEntity) !== undefined;
  }

  /** Before a place to hide in which a friend sits. */
  get isBesideFull(): boolean {
    return hidePointsBeside(this.match).some((hidePoint) => occupantOf(this.match, hidePoint) !== undefined);
  }

  /** Of fire, which somebody lies in or has lain in. */
  get isBesideCircle(): boolean {
    const { absorb, roleEntity } = this.match;
    const circle = absorb.getTransPos();
    return circle !== undefined && isInReach(circle, roleEntity.transform.position, CIRCLE);
  }

  /** A hunter has laid a card near, or on the way. */
  get isBesideTrap(): boolean {
    const { items, roleEntity } = this.match;
    return items.traps.some(({ place }) => isInReach(place, roleEntity.transform.position, TRAP));
  }

  /** Infinity for who isn't hunted. */
  get metresToHunter(): number {
    const { transform } = this.match.roleEntity;
    return hunterOf(this.match.roleEntity)?.transform.position.distanceTo(transform.position) ?? Infinity;
  }

  /** And sees something else than its film. */
  get mayTouchGrail(): boolean {
    const { roleEntity, mapMgr: { curMap } } = this.match;
    return curMap.endAniSp.active && !curMap.doorOpenAniPlay && !roleEntity.isPause;
  }

  get isGateOpen(): boolean {
    return this.match.mapMgr.curMap.doorOpen;
  }

  /** By a hunter near. */
  get isChased(): boolean {
    return this.metresToHunter < SNEAKS;
  }
}

import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import type { Match } from "../../world/Match.ts";
import { helperOf } from "../../systems/memory/helperOf.ts";
import { fallsNear } from "./fallsNear.ts";
import { SteadyWords } from "../play/SteadyWords.ts";
import { sideOf } from "../play/sideOf.ts";
import { learnsToHunt } from "./learnsToHunt.ts";
import { PreyAround } from "./PreyAround.ts";

/** Metres from which somebody who lies there is the hunter's next concern, from which the circle reaches it, and the chain. */
const CONCERN = 12;
const CIRCLE = 4;
const CHAIN = 3;
/** Metres from which who lies in the circle feels its hunter, and soon gives up. */
const GUARD = 6;
/** Metres from which a friend who comes to help is seen, and from which its steps tell of it. */
const COMES = 10;
const HEARD = 6;

/** ms until the next circle for which nobody waits who can tow his prey into the last one. */
const LONG = 5000;

const ORDERS = {
  rescue: "攻击那个同伴",
  stay: "留在旁边，几秒后它就变成木偶",
  back: "别走远！留在旁边，它才会变成木偶",
  tow: "拖着走进法阵",
  lay: "现在点“变木偶”！",
  come: "猎物倒下了！走到旁边",
  falls: "打倒了！留在它旁边",
  next: "打倒了！站到旁边，再点“变木偶”",
  follow: "跟紧猎物，别让它爬走",
  chain: "猎物在法阵外面！点“拖走”拉回来",
  wait: "守着，等“变木偶”亮起来",
} as const;

/** What a beginner does with who lies there, from moment to moment. The circle's button draws the eye while it is of use. */
export class FallenPrey {
  order: string | undefined;
  private isCircleOfUse: boolean | undefined;

  private readonly around: PreyAround;
  private readonly warning = new SteadyWords();

  constructor(private readonly match: Match) {
    this.around = new PreyAround(match);
  }

  /** Called in each tick. */
  look(): void {
    const { match } = this;
    if (!learnsToHunt(match)) return;
    const victim = nearestFallen(match.roleEntity, CONCERN);
    const isOfUse = victim !== undefined && !victim.stateSystem.isAbsorb && this.can(SkillKind.Trans);
    if (isOfUse !== this.isCircleOfUse) match.gameViewMgr.shakeTransferBtn(isOfUse);
    this.isCircleOfUse = isOfUse;
    const falls = !victim && match.playerCampEntities.some(fallsNear(match.roleEntity, CONCERN));
    // With the last one the hunt is over by itself.
    const isOver = !match.hiderEntities.some(({ stateSystem, attrSystem }) => stateSystem.isUp && attrSystem.healthPoint > 0);
    const deed = victim ? this.nextDeed(victim) : falls ? (this.can(SkillKind.Trans) ? "next" : "falls") : undefined;
    const order = deed && !isOver ? ORDERS[deed] : undefined;
    this.order = deed === "rescue" && order ? this.warning.read(this.tellWhence(victim!) + order) : order;
  }

  private nextDeed(victim: GameEntity): keyof typeof ORDERS | undefined {
    const { stateSystem: { isBeTreat, isAbsorb, beTraction }, transform: { position } } = victim;
    const metres = position.distanceTo(this.match.roleEntity.transform.position);
    if (isBeTreat || this.seesHelper(victim)) return "rescue";
    if (isAbsorb && metres > GUARD) return this.around.sees() ? undefined : "back";
    if (isAbsorb) return "stay";
    if (this.laysCircle) return "stay";
    if (this.can(SkillKind.Trans)) return metres < CIRCLE ? "lay" : "come";
    if (beTraction) return "tow";
    if (metres > CHAIN) return "follow";
    const isLong = this.match.roleEntity.skillSystem.restOf(SkillKind.Trans) > LONG;
    return isLong && this.isBesideCircle(position) && this.can(SkillKind.Traction) ? "chain" : "wait";
  }

  private seesHelper(victim: GameEntity): boolean {
    const helper = helperOf(victim, COMES);
    if (!helper) return false;
    return isInReach(helper.transform.position, victim.transform.position, HEARD) || hasFreeView(eyesOf(this.match.roleEntity), helper);
  }

  /** Nobody strikes whom he can't find. */
  private tellWhence(victim: GameEntity): string {
    const { roleEntity, mapMgr } = this.match;
    const way = helperOf(victim, COMES)?.transform.position.sub(roleEntity.transform.position).setY(0);
    const side = way && sideOf(way, mapMgr.cameraScript.viewWay);
    return side ? `${side}有同伴来救！` : "有同伴来救！";
  }

  /** It is pressed, and not there yet. */
  private get laysCircle(): boolean {
    const { mind, roleData } = this.match.roleEntity;
    return mind.database.getDataByName("SelSkill")?.skillCfg?.id === roleData.monsterSkin.transversionSkill;
  }

  private can(kind: SkillKind): boolean {
    return this.match.roleEntity.skillSystem.hasRested(kind);
  }

  private isBesideCircle(place: Vector3): boolean {
    const { absorb } = this.match;
    const circle = absorb.getTransPos();
    return circle !== undefined && circle.distanceTo(place) < absorb.getAbsorbRadius() + CONCERN;
  }
}

import type { GrantedRewards, RewardEntry } from "../../account/grantRewards.ts";
import { UmengPlatform } from "../../account/UmengPlatform.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { Music } from "../../core/Music.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { SystemUpdater } from "../../framework/entity/SystemUpdater.ts";
import { MatchPhase } from "../../framework/match/MatchPhase.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { yawOf } from "../../world/camera/yawOf.ts";
import type { Match } from "../../world/Match.ts";
import type { Participants } from "../../world/Participants.ts";
import { hudParts } from "../../world/scenes/hudParts.ts";
import { createEverybody } from "../build/createEverybody.ts";
import { GameModeBase } from "../GameModeBase.ts";
import { DreadSystem } from "../play/DreadSystem.ts";
import { GrailScene } from "../play/GrailScene.ts";
import { vanishInGate } from "../play/vanishInGate.ts";
import { chooseGuideCast } from "./chooseGuideCast.ts";
import { Course } from "./Course.ts";
import { EscapeLessons } from "./EscapeLessons.ts";
import { FirstLessons } from "./FirstLessons.ts";
import { GuidedCatcher } from "./GuidedCatcher.ts";
import { GuidedHider } from "./GuidedHider.ts";
import { openingFlight } from "./openingFlight.ts";
import { Signposts } from "./Signposts.ts";

/** Distance from the machine to the camera, in metres. */
const CAMERA_DISTANCE = 3.3;
/** Smallest angle between the player and the camera as seen from the machine, in degrees. */
const MIN_PLAYER_ANGLE = 50;
const UP = fixedVector(0, 1, 0);
/** Height of the camera above the machine's foot, in metres. */
const CAMERA_HEIGHT = 2;
/** Position of the crystal above the machine's foot. */
const CRYSTAL = fixedVector(0, 1, 0);
/** Time for which the camera looks at the machine, in ms. */
const LOOKING_TIME = 1000;
/** Time from the gate to the lobby, in ms. */
const LEAVING_TIME = 1000;

/** The first match: new players learn to walk, to fill a machine, to hide and to escape. They can't lose it. */
export class GuidePattern extends GameModeBase {
  readonly signposts: Signposts;
  /** Position of the player when a lesson starts over. */
  readonly revivePlace = new Vector3();
  catcher!: GuidedCatcher;
  hider!: GuidedHider;
  private readonly course = new Course();
  private readonly grailScene: GrailScene;
  private gifts: { arr: RewardEntry[]; granted: GrantedRewards } | undefined;

  constructor(match: Match) {
    super(match);
    this.signposts = new Signposts(match);
    this.grailScene = new GrailScene(match, "transferGateOpen");
  }

  static chooseParticipants(player: PlayerService): Participants {
    return chooseGuideCast(player);
  }

  startGame(): void {
    const { match } = this;
    const { player, participants } = match;
    UmengPlatform.onceTrackEvent("guide_start");
    UmengPlatform.trackEvent("guide", { tutorial_s_character: String(participants.roleData.skinCfg.id) });
    assign(player, { curTryRoleSkin: -1, isstand: true });
    createEverybody(match, PatternType.Guide);
    match.mapMgr.curMap.bossIsShow = true;
    this.hider = new GuidedHider(this);
    this.catcher = new GuidedCatcher(match);
    match.startUpdates();
    SystemUpdater.instance.addSystem(new DreadSystem(match));
    UmengPlatform.onceTrackEvent("guide_opening");
    void this.teach();
  }

  leaveCastle(): void {
    UmengPlatform.onceTrackEvent("xs013");
    this.signposts.stop();
    this.catcher.rest();
    this.hider.rest();
    vanishInGate(this.match);
    SoundMgr.instance.playSoundByName("guideFlee");
    this.match.screens.showTips("你逃出了古堡！", LEAVING_TIME);
    matchTimer.once(LEAVING_TIME, this, () => this.onGameEnd(true));
  }

  /** The player gets the gifts in any case. */
  override onGameEnd(_won: boolean): void {
    const { match } = this;
    if (match.curPhase === MatchPhase.end) return;
    match.curPhase = MatchPhase.end;
    UmengPlatform.onceTrackEvent("guide_end");
    UmengPlatform.trackEvent("guide", { tutorial_e_time: Math.floor(matchTimer.now / 1000) });
    match.player.guideWinTimes++;
    match.halt();
    this.course.end();
    this.signposts.stop();
    match.gameViewMgr.hideAll();
    GlobalEvents.instance.event(EventName.removeThis);
    GlobalEvents.instance.event(EventName.MOVESOUND_END);
    SoundMgr.instance.stopBGM();
    SoundMgr.instance.stopEffects();
    void this.moveIn();
  }

  /** A player that has passed the gate needn't repeat the lessons. */
  protected override onGoAway(): void {
    const { player, roleEntity } = this.match;
    if (!roleEntity.stateSystem.isClear) return;
    this.giveGifts();
    player.isnoviciate = false;
  }

  private async teach(): Promise<void> {
    const { match, course, hider } = this;
    await openingFlight(match, course);
    hider.showHead();
    await new FirstLessons(this, course).teach();
    hider.rest();
    hudParts.hideAll(match.gameViewMgr);
    await this.lookAtMachine();
    await this.grailScene.play("圣杯满了，时空禁锢解除了！", () =>
      course.after(match.screens.playDarkPageAni(true, 300, 50)),
    );
    new EscapeLessons(this).begin();
  }

  /** Shows the player the lit machine, from the side where the camera is. */
  private async lookAtMachine(): Promise<void> {
    const { mapMgr, machines, roleEntity } = this.match;
    const { checkPos } = machines[0];
    const aside = mapMgr.camera.transform.position.sub(checkPos).setY(0).setLength(CAMERA_DISTANCE);
    const off = shortTurn(yawOf(aside) - yawOf(roleEntity.transform.position.sub(checkPos)));
    const lacks = Math.max(0, MIN_PLAYER_ANGLE - Math.abs(off)) * (Math.sign(off) || 1);
    aside.applyAxisAngle(UP, (lacks * Math.PI) / 180).setY(CAMERA_HEIGHT);
    void mapMgr.cameraScript.moveToFixedPos(aside.add(checkPos), checkPos.clone().add(CRYSTAL));
    await this.course.wait(LOOKING_TIME);
  }

  /** Gives the player the promised gifts and the character, at the first call. */
  private giveGifts() {
    if (this.gifts) return this.gifts;
    const { noviceGuidanceComplete } = ConfigMgr.instance.getGlobalCfg();
    const arr = [[this.match.player.curSkin, 1], ...noviceGuidanceComplete.value].map(([id, num]) => ({ id, num }));
    this.gifts = { arr, granted: this.match.grant(arr) };
    return this.gifts;
  }

  private async moveIn(): Promise<void> {
    const { screens, player } = this.match;
    await screens.playDarkPageAni(true, 300, 100);
    this.match.leave();
    SoundMgr.instance.playBGM(Music.Lobby);
    screens.openUI(ScreenTable.IndexView, { isguide: true });
    screens.openUI(ScreenTable.GetRewardView, this.giveGifts());
    // The player may close the page now.
    player.isnoviciate = false;
    await screens.playDarkPageAni(false);
  }
}

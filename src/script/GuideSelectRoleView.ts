import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { Folder } from "../core/Folder.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { Music } from "../core/Music.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { StageConfig } from "../core/StageConfig.ts";
import type { RoleRow } from "../core/tables/role.ts";
import type { SkinRoleRow } from "../core/tables/skinRole.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { loader } from "../engine/device/loader.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import { tweens } from "../engine/time/tweens.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { GuideSelectRoleViewUI } from "../ui/view/GuideSelectRoleViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { playBackSound } from "./buttons/playBackSound.ts";
import { guideScene, guideSceneFiles } from "./models/guideScene.ts";
import { RoleScene } from "./models/RoleScene.ts";
import { matchScreen } from "./wayIn/matchScreen.ts";
import { wayIn } from "./wayIn/wayIn.ts";

/** ms in which touches are ignored after the return to the overview, while the camera moves. */
const CAMERA_TIME = 1300;
/** Fade of the name boards in ms. */
const BOARD_FADE = 170;
/** Longest story in characters; longer ones are cut at `cut`. */
const STORY = { most: 152, cut: 151, mark: "……" };

interface Choice {
  skin: SkinRoleRow;
  role: RoleRow;
}

const choices = (): Choice[] =>
  ConfigMgr.instance.getGlobalCfg().noviceGuide_roleExperience.value.map((id) => {
    const skin = ConfigMgr.instance.getSkinRoleCfgById(id)!;
    return { skin, role: ConfigMgr.instance.getRoleCfgById(skin.roleID)! };
  });

/** A new player's first choice of a character. */
export class GuideSelectRoleView extends GuideSelectRoleViewUI {
  private readonly choices = choices();
  private scene: RoleScene | undefined;
  private chosen: Choice | undefined;
  /** Game time of the last return to the overview. */
  private lastTime = -Infinity;

  protected override onAwake(): void {
    super.onAwake();
    UserData.instance.is20230714first = false;
    this.title.alpha = 0;
    this.detailPanel.visible = false;
    // Hides a visible edge.
    this.topMaskBar.top = -this.topMaskBar.height;
    SoundMgr.instance.playBGM(Music.Lobby);
    stage.on("resize", this, this.fitStage);
    this.initView();
    this.addEvent();
    void this.initScene3d();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.scene?.destroy();
    // This screen opens only once.
    loader.release(guideScene);
  }

  /** Aligns boards and details with the characters in the scene. */
  private fitStage(): void {
    const scale = Math.min(1, stage.width / StageConfig.width);
    const { contentBox } = this;
    this.scene?.fit(scale);
    assign(contentBox, { scaleX: scale, scaleY: scale, width: stage.width / scale, centerX: 0, centerY: 0 });
    this.bg.top = this.bg.bottom = (1 - 1 / scale) * (stage.height / 2);
  }

  private get boards(): Node2D[] {
    return [this.namePlate, this.nameBg2, this.nameBg3, this.namePlate4];
  }

  private async initScene3d(): Promise<void> {
    await inTheDark(
      async () => {
        await loader.load(guideSceneFiles());
        this.scene = new RoleScene(guideScene);
        this.addChildAt(this.scene.node, 0);
        this.fitStage();
        timer.once(1000, this, this.showContent);
        fetchAhead.castle(GameMgr.guideMap);
      },
      { light: [500, 300] },
    );
  }

  private showContent(): void {
    this.contentBox.visible = true;
    CommonUtils.showDialog(this.contentBox, 0, 300);
    this.fade([this.title], 1, 300);
  }

  private initView(): void {
    const names = [this.name_txt1, this.name_txt2, this.name_txt3, this.name_txt4];
    const professions = [this.profesion_txt1, this.profesion_txt2, this.profesion_txt3, this.profesion_txt4];
    for (const [index, { skin, role }] of this.choices.entries()) {
      names[index].text = skin.name;
      professions[index].text = role.propertyText_profession;
    }
  }

  private addEvent(): void {
    for (const [index, box] of [this.rb1, this.rb2, this.rb3, this.rb4].entries()) {
      this.regClick(box, this.onSelSkin, false, undefined, [index]);
    }
    bindMainButton(this, this.guideStartBtn, this.startGame);
    this.regClick(this.quitBtn, this.backToOverview);
    this.regClick(this.backTouchArea, this.backToOverview);
  }

  /** Also called while the details of another character are open. */
  private onSelSkin(board: number): void {
    if (timer.now - this.lastTime < CAMERA_TIME) return;
    this.chosen = this.choices[board];
    this.backTouchArea.visible = true;
    this.scene?.approach(board);
    this.scene?.playRoleShow(board);
    this.showProfile(this.chosen.role);
    this.openDetail();
  }

  private showProfile(role: RoleRow): void {
    this.roleClassText.text = role.propertyText_orientation;
    this.roleClassIcon.skin = Folder.goods + role.propertyIcon_orientation;
    this.age_text.text = `${role.propertyText_age}.`;
    this.weightText.text = `${role.propertyText_weight}.`;
    this.conslellation_text.text = `${role.propertyText_constellation}.`;
    this.height_text.text = `${role.propertyText_height}.`;
    this.birthday_text.text = `${role.propertyText_birthday}.`;
    this.blood_text.text = `${role.propertyText_bloodType}.`;
    const story = role.propertyText_background;
    this.storyText.text = story.length > STORY.most ? story.slice(0, STORY.cut) + STORY.mark : story;
    this.roleNameText.text = role.name;
    this.roleProfessionText.text = role.propertyText_profession;
  }

  private openDetail(): void {
    this.fade([...this.boards, this.title], 0, BOARD_FADE);
    this.fade([this.bg], 1, 300);
    this.detailPanel.visible = true;
    this.detailPanel.centerY = 0;
    this.detailPanel.alpha = this.guideStartBtn.alpha = 0;
    this.fade([this.detailPanel], 1, 500);
    this.fade([this.guideStartBtn], 1, 300, 1000);
  }

  private backToOverview(): void {
    playBackSound();
    if (timer.now - this.lastTime < CAMERA_TIME) return;
    this.lastTime = timer.now;
    this.backTouchArea.visible = false;
    this.scene?.rest();
    this.closeDetail();
  }

  private closeDetail(): void {
    this.fade([...this.boards, this.title], 1, BOARD_FADE, 500);
    this.guideStartBtn.alpha = 0;
    this.fade([this.bg], 0, 300);
    this.fade([this.detailPanel], 0, 300);
    timer.once(300, this, () => (this.detailPanel.visible = false));
  }

  private fade(nodes: readonly Node2D[], alpha: number, ms: number, delay = 0): void {
    for (const node of nodes) {
      tweens.stopAll(node);
      tweens.to(node, { alpha }, ms, { delay });
    }
  }

  /** For a player who has a save after all, from another tab or the server: the tutorial would delete his characters. */
  private goHome(): Promise<void> {
    return inTheDark(() => {
      UIManager.closeUI(ScreenTable.GuideSelectRoleView);
      wayIn.enterLobby();
    });
  }

  private async startGame(): Promise<void> {
    if (!this.chosen) return UIManager.showTips("请先选择角色");
    if (!UserData.instance.isnoviciate) return this.goHome();
    const { skin } = this.chosen;
    assign(UserData.instance, { roleSkins: [], curTryRoleSkin: -1, curSkin: skin.id });
    GameMgr.instance.changePattern(PatternType.Guide);
    GameMgr.instance.mapId = GameMgr.guideMap;
    await inTheDark(
      () => {
        UIManager.closeUI(ScreenTable.GuideSelectRoleView);
        UmengPlatform.onceTrackEvent("guide_role_chosen");
        UserData.instance.init();
        UIManager.initDarkCutPageAni();
        matchScreen.open(true);
        UIManager.openUI(ScreenTable.ResLoadView, { loadGuideRes: true });
      },
      { dark: [190, 500], light: [100] },
    );
  }
}

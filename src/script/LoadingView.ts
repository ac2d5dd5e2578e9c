import { platform } from "../account/platform.ts";
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { debugLog } from "../core/debugLog.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { Music } from "../core/Music.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { reportError } from "../engine/base/reportError.ts";
import { type LoadItem, loader } from "../engine/device/loader.ts";
import { createView } from "../engine/stage/createView.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import { tweens } from "../engine/time/tweens.ts";
import { main_bg2_efUI } from "../ui/ani/main_bg2_efUI.ts";
import { LoadingViewUI } from "../ui/view/LoadingViewUI.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { StartProgress } from "./wayIn/StartProgress.ts";
import type { WayIn } from "./wayIn/wayIn.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import { guideSceneFiles } from "./models/guideScene.ts";
import { ResListLoader } from "./ResListLoader.ts";

/** Distance of the light from the end of the bar, in pixels. */
const LIGHT_AHEAD = 64;
/** ms until preloading begins, after the animations of the gate. */
const PRELOAD_DELAY = 800;
/** ms until failed files are requested again. */
const RETRY_DELAY = 2000;
const LOADING_TEXT = "游戏加载中,请稍后";
const NETWORK_TEXT = "网络连接不上，请检查网络，正在重试……";
const BROKEN_TEXT = "游戏文件有误，正在重新获取……";
/** Zoom towards the gate: ms and final scale. */
const ZOOM_TIME = 1000;
const ZOOM_SCALE = 1.3;
/** Middle of the gate in the castle's picture, in pixels. */
const GATE_X = 836.5;
/** Distance of the age badge from the stage's edge, in pixels. */
const BADGE_MARGIN = 30;

/** Sub-packages of mini-game channels. */
const subPackages = (): string[] => {
  if (platform.isQuellin) return ["res", "scene", "commercializeIV", "soundsP2"];
  if (platform.isTaldra) return ["commercializeiii", "scene", "soundsP1", "headIconiii", "skinIconiii"];
  return [];
};

/** Loads the files that the game needs at its start. The enter button leads to the lobby, or to the first choice of a character. */
export class LoadingView extends LoadingViewUI {
  /** Loads the script of the lobby. Set by `main.ts`. */
  static fetchCastle: () => Promise<WayIn>;

  private readonly progress = new StartProgress(subPackages(), (width) => this.showProgress(width));
  private gate: main_bg2_efUI | undefined;
  private wayIn!: WayIn;
  /** Scene of the first choice of a character, for new players. */
  private firstScene: LoadItem[] = [];

  protected override onAwake(): void {
    UserData.instance.init();
    UmengPlatform.onceTrackEvent("loading_start");
    super.onAwake();
    stage.bgColor = "#000000";
    keepCovering(this, [this.bg, this.closebetatest.children[0]]);
    this.regClick(this.btn_enter, this.enterGame);
    this.regClick(this.ageBadge, () => UIManager.openUI(ScreenTable.ageTip));
    this.fitStage();
    stage.on("resize", this, this.fitStage);
    void this.load();
  }

  /** Places the badge in the corner of the stage. */
  private fitStage(): void {
    const spare = Math.max(0, stage.width - this.contentRoot.width) / 2;
    this.ageBadge.right = BADGE_MARGIN + stage.cutRight - spare;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    loader.release(this.bg.skin);
  }

  private async load(): Promise<void> {
    this.progress.show(0);
    const packed = await this.loadSubPackages();
    const show = (share: number) => (packed ? this.progress.setOthers(share) : this.progress.show(share));
    await this.keepLoading(() => this.loadFiles(show));
    await timer.wait(200, this);
    this.showGate();
  }

  /** Loads what is still missing after the enter button was pressed. */
  private async loadRest(): Promise<void> {
    await this.showLoading(() => this.loadCastle());
    await this.showLoading((show) => ResListLoader.instance.loadAtlases(show));
    await this.showLoading((show) => ResListLoader.instance.loadList(this.firstScene, undefined, show));
  }

  private async showLoading(load: (show: (share: number) => void) => Promise<boolean>): Promise<void> {
    this.progressBox.visible = true;
    await this.keepLoading(() => load((share) => this.progress.show(share)));
    this.progressBox.visible = false;
  }

  private async keepLoading(load: () => Promise<boolean>): Promise<void> {
    while (!(await this.tryToLoad(load))) await timer.wait(RETRY_DELAY, this);
    this.tell(LOADING_TEXT);
  }

  private async loadFiles(show: (share: number) => void): Promise<boolean> {
    if (!(await ResListLoader.instance.loadConfig(undefined, show))) return false;
    if (!UserData.instance.isnoviciate) return true;
    this.firstScene = guideSceneFiles();
    this.btn_enter.skin = "loading/logo_button_first.png";
    return true;
  }

  private async loadCastle(): Promise<boolean> {
    try {
      this.wayIn = await LoadingView.fetchCastle();
      return true;
    } catch (error) {
      reportError("castle", error);
      return false;
    }
  }

  /** Returns false after a failure: the game continues without the other packages. */
  private async loadSubPackages(): Promise<boolean> {
    for (const entry of this.progress.packages) {
      try {
        await platform.loadSubpackage(entry.name, (percent) => this.progress.setPackage(entry, percent));
      } catch {
        UIManager.showTipsDown("部分资源加载失败，将在游戏中继续加载");
        return false;
      }
      this.progress.setPackage(entry, 100);
      debugLog("加载分包", entry.name);
    }
    return true;
  }

  /** Loads once, and shows the kind of a failure. */
  private async tryToLoad(load: () => Promise<boolean>): Promise<boolean> {
    const { instance: files } = ResListLoader;
    try {
      if (await load()) return true;
      this.tell(files.hasBrokenTable() ? BROKEN_TEXT : NETWORK_TEXT, 24);
    } catch (error) {
      reportError("tables", error);
      files.forgetTables();
      this.tell(BROKEN_TEXT, 24);
    }
    return false;
  }

  private tell(text: string, fontSize = 16): void {
    assign(this.progressText, { text, fontSize, bottom: 90 + fontSize });
  }

  private showProgress(width: number): void {
    this.proImg.width = width;
    this.light.x = width + LIGHT_AHEAD;
  }

  private showGate(): void {
    this.gate = createView(main_bg2_efUI);
    // Centres the gate above the button.
    assign(this.gate, { width: 2 * GATE_X, centerX: 0, centerY: 0, zOrder: -1 });
    this.addChild(this.gate);
    keepCovering(this, [this.gate]);
    this.progressBox.visible = false;
    tweens.to(this.bg, { alpha: 0 }, 400, { onDone: () => (this.bg.visible = false) });
    for (const node of [this.btn_enter, this.ageBadge]) {
      node.visible = true;
      CommonUtils.showDialog(node, 0, 400);
    }
    UmengPlatform.onceTrackEvent("loading_end");
    timer.once(PRELOAD_DELAY, this, this.loadAhead);
  }

  /** Preloads files while the enter button is visible. */
  private async loadAhead(): Promise<void> {
    SoundMgr.instance.playBGM(Music.Lobby);
    void ResListLoader.instance.loadAtlases();
    if (!(await this.loadCastle())) return;
    void ResListLoader.instance.loadList(this.firstScene);
    void this.wayIn.fetchPictures();
  }

  /** Enters the game, after a notice if that is due. */
  private enterGame(): void {
    this.btn_enter.visible = false;
    if (UserData.instance.issurestartgame) {
      CommonUtils.StopPlayclicksound = true;
      void this.start("promptEnter");
    } else void this.showNotice();
  }

  /** Shows the notice. Its close button enters the game. */
  private async showNotice(): Promise<void> {
    await this.showLoading((show) => ResListLoader.instance.loadNotice(show));
    const { closebetatest: notice, contentRoot } = this;
    const logo = contentRoot.children[1];
    logo.visible = false;
    assign(notice, { visible: true, zOrder: 1 });
    this.regClick(notice.no, this.closeNotice, true);
    widenTouch(notice.no);
    CommonUtils.showDialog(notice, 0, 200);
    CommonUtils.showDialog(notice.no, 1);
  }

  private closeNotice(): void {
    CommonUtils.StopPlayclicksound = true;
    UserData.instance.issurestartgame = true;
    this.closebetatest.visible = false;
    void this.start("promptStart");
  }

  private async start(sound: string): Promise<void> {
    SoundMgr.instance.playSoundByName(sound);
    // Ignore further touches.
    this.contentRoot.mouseEnabled = false;
    timer.clear(this, this.loadAhead);
    await this.loadRest();
    SoundMgr.instance.stopBGM();
    await timer.wait(300, this);
    const picture = this.gate?.getChildAt(0);
    if (picture)
      tweens.to(
        picture,
        { scaleX: ZOOM_SCALE, scaleY: ZOOM_SCALE, x: picture.x + (picture.x - GATE_X) * (ZOOM_SCALE - 1) },
        ZOOM_TIME,
      );
    this.ani1.play(1, false);
    tweens.to(this.contentRoot, { alpha: 0 }, ZOOM_TIME / 2);
    await timer.wait(500, this);
    if (UserData.instance.isnoviciate) this.chooseRole();
    else await this.enterLobby();
  }

  /** The next screen fades to dark by itself. */
  private chooseRole(): void {
    this.wayIn.chooseRole();
    timer.once(ZOOM_TIME, this, () => UIManager.closeUI(ScreenTable.LoadingView));
  }

  private async enterLobby(): Promise<void> {
    UIManager.initDarkCutPageAni();
    await inTheDark(
      () => {
        this.wayIn.enterLobby();
        UIManager.closeUI(ScreenTable.LoadingView);
      },
      { dark: [190, 500], light: [200, 500] },
    );
  }
}

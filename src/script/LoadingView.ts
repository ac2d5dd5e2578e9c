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

/** How far the bar's light runs ahead of it, in pixels. */
const LIGHT_AHEAD = 64;
/** ms until the gate stands in the light, and nothing that moves would stutter. */
const AT_GATE = 800;
/** ms until files that didn't come are asked for again */
const RETRY = 2000;
const LOADING = "游戏加载中,请稍后";
const NO_NETWORK = "网络连接不上，请检查网络，正在重试……";
const BROKEN = "游戏文件有误，正在重新获取……";
/** ms that the walk up to the gate takes, and how near it comes. */
const WALK = 1000;
const NEAR = 1.3;
/** Pixels from the left edge of the castle's picture to the middle of its gate. */
const GATE = 836.5;
/** Pixels from the stage's edge to the badge. */
const BADGE = 30;

/** Parts of the game that a mini-game channel delivers one by one. */
const subPackages = (): string[] => {
  if (platform.isQuellin) return ["res", "scene", "commercializeIV", "soundsP2"];
  if (platform.isTaldra) return ["commercializeiii", "scene", "soundsP1", "headIconiii", "skinIconiii"];
  return [];
};

/** Loads what the game needs, then lets the player in. */
export class LoadingView extends LoadingViewUI {
  /** Brings what lies behind the gate. Handed in by who starts the game. */
  static fetchCastle: () => Promise<WayIn>;

  private readonly progress = new StartProgress(subPackages(), (width) => this.showProgress(width));
  private gate: main_bg2_efUI | undefined;
  private wayIn!: WayIn;
  /** A newcomer's first choice follows the gate at once, and mustn't be made in the dark. */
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

  /** The badge stands in the stage's own corner, further out than the content reaches on long phones. */
  private fitStage(): void {
    const spare = Math.max(0, stage.width - this.contentRoot.width) / 2;
    this.ageBadge.right = BADGE + stage.cutRight - spare;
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

  /** Who enters before all has come waits at the gate. */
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
    while (!(await this.tryToLoad(load))) await timer.wait(RETRY, this);
    this.tell(LOADING);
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

  /** False when one didn't come: the game goes on without the rest. */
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

  /** Says what keeps the player waiting; the console names the file. */
  private async tryToLoad(load: () => Promise<boolean>): Promise<boolean> {
    const { instance: files } = ResListLoader;
    try {
      if (await load()) return true;
      this.tell(files.hasBrokenTable() ? BROKEN : NO_NETWORK, 24);
    } catch (error) {
      reportError("tables", error);
      files.forgetTables();
      this.tell(BROKEN, 24);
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
    // The gate stands in the middle, above the button: what is further to the right doesn't count.
    assign(this.gate, { width: 2 * GATE, centerX: 0, centerY: 0, zOrder: -1 });
    this.addChild(this.gate);
    keepCovering(this, [this.gate]);
    this.progressBox.visible = false;
    tweens.to(this.bg, { alpha: 0 }, 400, { onDone: () => (this.bg.visible = false) });
    for (const node of [this.btn_enter, this.ageBadge]) {
      node.visible = true;
      CommonUtils.showDialog(node, 0, 400);
    }
    UmengPlatform.onceTrackEvent("loading_end");
    timer.once(AT_GATE, this, this.loadAhead);
  }

  /** All this comes while the player looks for the button. */
  private async loadAhead(): Promise<void> {
    SoundMgr.instance.playBGM(Music.Lobby);
    void ResListLoader.instance.loadAtlases();
    if (!(await this.loadCastle())) return;
    void ResListLoader.instance.loadList(this.firstScene);
    void this.wayIn.fetchPictures();
  }

  /** The first time on a day a notice comes before the game. */
  private enterGame(): void {
    this.btn_enter.visible = false;
    if (UserData.instance.issurestartgame) {
      CommonUtils.StopPlayclicksound = true;
      void this.start("promptEnter");
    } else void this.showNotice();
  }

  /** Its cross enters the game, too. Nothing of the gate may lie over it, or look out from behind. */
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
    // Nobody opens anything more on the way in.
    this.contentRoot.mouseEnabled = false;
    timer.clear(this, this.loadAhead);
    await this.loadRest();
    SoundMgr.instance.stopBGM();
    await timer.wait(300, this);
    const picture = this.gate?.getChildAt(0);
    if (picture) tweens.to(picture, { scaleX: NEAR, scaleY: NEAR, x: picture.x + (picture.x - GATE) * (NEAR - 1) }, WALK);
    this.ani1.play(1, false);
    tweens.to(this.contentRoot, { alpha: 0 }, WALK / 2);
    await timer.wait(500, this);
    if (UserData.instance.isnoviciate) this.chooseRole();
    else await this.enterLobby();
  }

  /** That screen darkens the stage by itself, before the walk is over. */
  private chooseRole(): void {
    this.wayIn.chooseRole();
    timer.once(WALK, this, () => UIManager.closeUI(ScreenTable.LoadingView));
  }

  private async enterLobby(): Promise<void> {
    UIManager.initDarkCutPageAni();
    await inTheDark(() => {
      this.wayIn.enterLobby();
      UIManager.closeUI(ScreenTable.LoadingView);
    }, { dark: [190, 500], light: [200, 500] });
  }
}

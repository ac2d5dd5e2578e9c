import { fetchPicture } from "../core/fetchPicture.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { Picture } from "../engine/stage/Picture.ts";
import { stage } from "../engine/stage/stage.ts";
import { CGViewUI } from "../ui/view/CGViewUI.ts";
import { resultScene } from "./settlement/resultScene.ts";
import { matchScreen } from "./wayIn/matchScreen.ts";

/** Sound loops by the player's side and the outcome, and a sound that is played once when a hider escapes. */
const loops = {
  hider: { won: "shrikerWinCG", lost: "shrikerDefeatCG" },
  catcher: { won: "pursuerWinCG", lost: "pursuerDefeatCG" },
};
const CHEER = "escapeCheer";
/** Texts over the picture by outcome: first number in the file names of their lines. */
const verses = { caught: 3, hunted: 5, outrun: 2 };
/** Times in ms. */
const LOOP_DELAY = 24;
const CHEER_DELAY = 500;
const PICTURE_HEIGHT = 960;
/** The hunter in one of the two pictures. */
const COUNT_ID = 2004;

/** Closing picture of a match. */
export class CGView extends CGViewUI {
  /**
   * `win`: whether the player's side has won. `catcher`: id of the hunter, which selects the picture.
   * `closeCb`: called when the player continues.
   */
  declare dataSource: { win: boolean; isBossPattern?: boolean; catcher?: number; closeCb?: () => void };

  private loop = "";

  protected override onAwake(): void {
    super.onAwake();
    matchScreen.show(false);
    this.regClick(this.returnBtn, this.goOn);
    this.initView();
    // Load the background of the next screen.
    const { win: isWin, isBossPattern: isBossMode = false } = this.dataSource;
    void fetchPicture(resultScene({ isWin, isBossMode }));
  }

  protected override onDestroy(): void {
    super.onDestroy();
    for (const sound of [this.loop, CHEER]) SoundMgr.instance.stopSoundByName(sound);
  }

  private initView(): void {
    const { win, isBossPattern = false, catcher } = this.dataSource;
    SoundMgr.instance.stopBGM();
    this.loop = loops[isBossPattern ? "catcher" : "hider"][win ? "won" : "lost"];
    SoundMgr.instance.playSoundByName(this.loop, LOOP_DELAY, 0);
    const escaped = win && !isBossPattern;
    if (escaped) SoundMgr.instance.playSoundByName(CHEER, CHEER_DELAY);
    const kept = catcher === COUNT_ID ? this.cg02Player : this.cg04Player;
    const scene = escaped ? this.cg1 : kept;
    if (!escaped) writeVerse(kept, !isBossPattern ? verses.caught : win ? verses.hunted : verses.outrun);
    this.fit(scene);
    stage.on("resize", this, this.fit, [scene]);
    scene.visible = true;
    scene.ani1.play(0, false);
  }

  /** Scales the picture so that it covers the stage. */
  private fit(scene: Node2D): void {
    const { width, height, scaleX } = this.contentRoot;
    const scale = Math.max(1, stage.height / (PICTURE_HEIGHT * scaleX));
    assign(scene, { centerX: NaN, x: width / 2, y: height / 2, scaleX: scale, scaleY: scale });
  }

  private async goOn(): Promise<void> {
    await inTheDark(() => {
      UIManager.closeUI(ScreenTable.CGView);
      this.dataSource.closeCb?.();
    });
  }
}

function writeVerse(scene: Node2D, verse: number): void {
  const { children } = scene.getChildAt(0)!;
  const lines = children.filter((part): part is Picture => part instanceof Picture && part.name.startsWith("font_"));
  // Without a size a picture has its own.
  for (const [index, line] of lines.entries())
    assign(line, { skin: `cg/${verse}-${index + 1}.png`, width: NaN, height: NaN });
}

import { CommonUtils } from "../core/CommonUtils.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { SceneNode } from "../engine/stage/SceneNode.ts";
import { wakefulness } from "../engine/device/wakefulness.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { stage } from "../engine/stage/stage.ts";
import { timer } from "../engine/time/timer.ts";
import type { HudService } from "../framework/match/HudService.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import type { GameView } from "./GameView.ts";
import { DreadSounds } from "./hud/DreadSounds.ts";
import type { Hud } from "./hud/Hud.ts";
import { hudControls } from "./hud/hudControls.ts";
import { hudDebug } from "./hud/hudDebug.ts";
import { hudGuide } from "./hud/hudGuide.ts";
import { hudPanels } from "./hud/hudPanels.ts";
import { hudWarnings } from "./hud/hudWarnings.ts";

/** Distance from the stage's edge to the head icons in its corners, in pixels; the second one for the left edge of long phones. */
const HEAD_MARGIN = 20;
const HEAD_MARGIN_LONG_SCREEN = 60;

/** Facade of the match screen: match code shows and binds its widgets only through this. */
export interface GameViewMgr extends HudService {
  readonly view: GameView;
  /** Called once, after the match screen was created. */
  init(): void;
}

/** Operations on single widgets are grouped in `hud/`; those for the whole screen are here. */
export function createGameViewMgr(match: Hud["match"], view: GameView): GameViewMgr {
  const hud = { match, view };
  const dread = new DreadSounds();
  const world = new SceneNode();
  return {
    ...hudControls(hud),
    ...hudPanels(hud),
    ...hudWarnings(hud, dread),
    ...hudGuide(hud),
    ...hudDebug(hud),
    view,

    init() {
      view.addChildAt(world, 0);
      GlobalEvents.instance.on(EventName.MOVESOUND_END, dread, dread.silence);
    },

    /** While a world is shown, multi-touch is on and the display stays awake. */
    showWorld(scene, camera) {
      wakefulness.keepAwake(scene !== undefined);
      stage.multiTouch = scene !== undefined;
      UIManager.raiseTips(scene !== undefined);
      pictures.besideWorld = scene !== undefined;
      world.scene = scene;
      world.camera = camera;
    },
    showView: (show) => (view.visible = show),

    setPattern(kind) {
      dread.reset();
      layOut(view, kind);
    },
    hideAll() {
      this.clearView();
    },
    clearView() {
      timer.clearAll(hud);
      for (const area of [view.rocker, view.touchArea]) area.offAllCaller(hud);
      this.isHidePunish = false;
      dread.play(0, false, 0);
      view.clearView();
    },

    playBlackMask: () => playOnce(view.mask_black),
    playStartGameTimeAni: (startFrame) => playOnce(view.gameStartNumAni, startFrame),
  };
}

function layOut(view: GameView, kind: PatternType): void {
  const { bossHeadIcon, hatredBar, headIconContainer } = view;
  const [catches, wide] = [kind === PatternType.CatcherIII, CommonUtils.isWideScreen()];
  // Anchored at both sides, even for a moment, it would be stretched to the width of the stage.
  bossHeadIcon.left = bossHeadIcon.right = NaN;
  if (catches) bossHeadIcon.left = wide ? HEAD_MARGIN_LONG_SCREEN : HEAD_MARGIN;
  else bossHeadIcon.right = HEAD_MARGIN;
  hatredBar.visible = kind === PatternType.Normal;
  if (kind === PatternType.Normal) bossHeadIcon.visible = true;
  if (!catches && wide) headIconContainer.left = HEAD_MARGIN_LONG_SCREEN;
  dressControls(view, catches);
}

/** Hunters have red controls. */
function dressControls({ rocker, skill_btn }: GameView, catches: boolean): void {
  const ending = catches ? "_boss.png" : ".png";
  rocker.roker.skin = `gameiii/rocker_floor${ending}`;
  rocker.stick.skin = `gameiii/rocker_stick${ending}`;
  skill_btn.skillbg.skin = `gameiii/game_prop_box${ending}`;
  assign(skill_btn.skillIcon, { width: catches ? 84 : 77, height: 84, centerY: catches ? 0 : 3 });
}

function playOnce(part: GameView["mask_black" | "gameStartNumAni"], startFrame = 0): void {
  part.visible = true;
  part.ani1.offAll("complete");
  part.ani1.once("complete", part, () => (part.visible = false));
  part.ani1.play(startFrame, false);
}

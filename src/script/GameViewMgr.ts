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

/** Pixels from the stage's edge to the heads in its corners, and on long phones at the left. */
const HEADS = 20;
const HEADS_LEFT_WIDE = 60;

/** The one through which a match shows itself and hears the player. */
export interface GameViewMgr extends HudService {
  readonly view: GameView;
  /** Called once, when the match screen is there. */
  init(): void;
}

/** Its many operations stand in `hud/` by their kind; those for the whole screen are here. */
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

    /** While there is one, one thumb can steer and another press buttons, and the display stays on though nobody touches it. */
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
  // Held at both sides, even for a moment, it would stay as wide as the stage.
  bossHeadIcon.left = bossHeadIcon.right = NaN;
  if (catches) bossHeadIcon.left = wide ? HEADS_LEFT_WIDE : HEADS;
  else bossHeadIcon.right = HEADS;
  hatredBar.visible = kind === PatternType.Normal;
  if (kind === PatternType.Normal) bossHeadIcon.visible = true;
  if (!catches && wide) headIconContainer.left = HEADS_LEFT_WIDE;
  dressControls(view, catches);
}

/** The catcher's are red. */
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

import { nativeRuntime } from "../../engine/device/nativeRuntime.ts";
import { platform } from "../../account/platform.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Handler } from "../../engine/base/EventDispatcher.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { timer } from "../../engine/time/timer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { AwarenessBtnUI } from "../../ui/item/AwarenessBtnUI.ts";
import { GrayEffect } from "../../world/camera/GrayEffect.ts";

/** Width of the full bar, in pixels. */
const BAR_WIDTH = 544;
/** Remaining resistance, from 0 to 1, below which the picture turns grey; and how much greyer it gets in each frame. */
const GRAY_THRESHOLD = 0.9;
const GRAY_STEP = 1 / 120;

/** Overlay for a player whose soul is being absorbed: taps slow this down. */
export class StruggleTapView extends AwarenessBtnUI {
  private player: GameEntity | undefined;
  private onTap: (() => void) | undefined;
  private onEnd: (() => void) | undefined;
  private lastTap = -1;
  private fading: { camera: Camera3D; effect: GrayEffect } | undefined;

  /** The handler is called after each accepted tap. */
  bindClick(handler: Handler, caller: unknown): void {
    this.onTap = () => handler.call(caller);
  }

  /** `onEnd` is called once, when the absorption has ended. */
  setFinishCallback(onEnd: () => void): void {
    this.onEnd = onEnd;
  }

  setShown(show: boolean, player?: GameEntity): void {
    if (show) this.player = player ?? this.player;
    if (show === this.visible) return;
    if (!show) {
      const onEnd = this.onEnd;
      this.clearView();
      return onEnd?.();
    }
    this.visible = true;
    for (const button of [this.left_btn, this.right_btn]) CommonUtils.addClick(button, this.tap, this, false, 0);
    this.checkCircle();
    timer.frameLoop(1, this, this.checkCircle);
  }

  clearView(): void {
    this.visible = false;
    timer.clearAll(this);
    this.closeGrayCamera();
    this.player = this.onEnd = undefined;
    this.lastTap = -1;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.clearView();
  }

  /** Several taps in one tick count as one. */
  private tap(): void {
    if (this.lastTap === timer.frame) return;
    this.lastTap = timer.frame;
    platform.vibrateShort();
    this.player?.stateSystem.onStruggleTap();
    this.onTap?.();
  }

  /** Updates bar and greyness from the remaining resistance. */
  private checkCircle(): void {
    const left = this.player?.stateSystem.getPercentAnti() ?? 1;
    this.proImg.width = Math.max(1, left * BAR_WIDTH);
    // The native runtime has no post-processing.
    if (nativeRuntime()) this.black.alpha = left > GRAY_THRESHOLD ? 0 : 1 - left;
    else if (left > GRAY_THRESHOLD) this.closeGrayCamera();
    else if (!this.fading) this.beginGray();
  }

  private beginGray(): void {
    const match = this.player?.match;
    if (!match) return;
    match.gameViewMgr.showRedScreenEffect(true);
    const { camera } = match.mapMgr;
    this.fading = { camera, effect: new GrayEffect(GRAY_STEP) };
    camera.effects = [...camera.effects, this.fading.effect];
  }

  private closeGrayCamera(): void {
    if (!this.fading) return;
    const { camera, effect } = this.fading;
    camera.effects = camera.effects.filter((other) => other !== effect);
    this.fading = undefined;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/StruggleTapView": StruggleTapView;
  }
}

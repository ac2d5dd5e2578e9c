import { nativeRuntime } from "../../engine/device/nativeRuntime.ts";
import { platform } from "../../account/platform.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Handler } from "../../engine/base/EventDispatcher.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import { timer } from "../../engine/time/timer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { AwarenessBtnUI } from "../../ui/item/AwarenessBtnUI.ts";
import { GrayEffect } from "../../world/camera/GrayEffect.ts";

/** Pixels of the full bar. */
const FULL = 544;
/** Share of the soul from which on the world loses its colour. */
const FADING = 0.9;
const GRAY_STEP = 1 / 120;

/** The catcher drains the player, who taps to resist. */
export class StruggleTapView extends AwarenessBtnUI {
  private player: GameEntity | undefined;
  private onTap: (() => void) | undefined;
  private onEnd: (() => void) | undefined;
  private lastTap = -1;
  private fading: { camera: Camera3D; effect: GrayEffect } | undefined;

  /** Called after each tap that counts. */
  bindClick(handler: Handler, caller: unknown): void {
    this.onTap = () => handler.call(caller);
  }

  /** Called once, when the fight for the soul has ended. */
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

  /** Taps of two fingers in one tick count once. */
  private tap(): void {
    if (this.lastTap === timer.frame) return;
    this.lastTap = timer.frame;
    platform.vibrateShort();
    this.player?.stateSystem.onStruggleTap();
    this.onTap?.();
  }

  /** Shows how much of the player's soul is left. */
  private checkCircle(): void {
    const left = this.player?.stateSystem.getPercentAnti() ?? 1;
    this.proImg.width = Math.max(1, left * FULL);
    // The store's application can't change the camera's picture.
    if (nativeRuntime()) this.black.alpha = left > FADING ? 0 : 1 - left;
    else if (left > FADING) this.closeGrayCamera();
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

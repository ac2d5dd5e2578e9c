import type { Paint } from "./Skin.ts";

/** Joints of a finger, as shares of the way from its root to its tip. */
const FINGER_JOINTS = [0.32, 0.57, 0.8];
/** Share of a hand that the palm takes up. */
export const PALM_SHARE = 0.2;

/** A bony hand with thin skin, wrinkled joints and dark fingertips, for each finger's swatch. */
export const knuckles =
  (dark: string, light: string, tip: string): Paint =>
  (brush, width, height) => {
    for (let i = 0; i < 6; i += 1) {
      const x = ((i + 0.5) / 6) * width;
      const bone = brush.createLinearGradient(x - width / 12, 0, x + width / 12, 0);
      for (const [at, colour] of [[0, dark], [0.5, light], [1, dark]] as const) bone.addColorStop(at, colour);
      brush.globalAlpha = 0.32;
      brush.fillStyle = bone;
      brush.fillRect(x - width / 12, -4, width / 6, height + 8);
    }
    for (const joint of FINGER_JOINTS) {
      const y = joint * height;
      const swell = brush.createLinearGradient(0, y - height * 0.1, 0, y + height * 0.1);
      for (const [at, colour] of [[0, `${light}00`], [0.5, light], [1, `${light}00`]] as const) swell.addColorStop(at, colour);
      brush.globalAlpha = 0.65;
      brush.fillStyle = swell;
      brush.fillRect(-4, y - height * 0.1, width + 8, height * 0.2);
      brush.globalAlpha = 0.6;
      brush.fillStyle = dark;
      for (const [down, thick] of [[-0.03, 0.8], [0, 1.2], [0.03, 0.8]] as const) brush.fillRect(-4, y + down * height, width + 8, thick);
    }
    const end = brush.createLinearGradient(0, height * 0.8, 0, height);
    end.addColorStop(0, `${tip}00`);
    end.addColorStop(1, tip);
    brush.globalAlpha = 0.85;
    brush.fillStyle = end;
    brush.fillRect(-4, height * 0.8, width + 8, height * 0.2 + 4);
    brush.globalAlpha = 1;
  };

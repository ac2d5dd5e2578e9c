/*
 * Builds painters for an eyeball and an eyelid: each call fixes the colours and returns a function
 * that draws on whatever brush and size it is given. Both start with a flat fill and lay
 * translucent gradients and solid shapes over it, so the order of the steps decides what stays
 * visible.
 */
import { fill } from "./cloth.ts";
import type { Paint } from "./Skin.ts";

/** An eyeball with its iris in the middle, lit from above. */
export const paintBall =
  (colour: string): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, "#fffcf6");
    const middle = width / 2;
    // Radius and offsets are shares of the width, and `middle` serves both axes, so the eye is
    // centred only on a square picture.
    const disc = (radius: number, paint: string | CanvasGradient, dx = 0, dy = 0): void => {
      brush.fillStyle = paint;
      brush.beginPath();
      brush.arc(middle + dx * width, middle + dy * width, radius * width, 0, Math.PI * 2);
      brush.fill();
    };
    const rim = brush.createRadialGradient(middle, middle, width * 0.3, middle, middle, width * 0.6);
    rim.addColorStop(0, "rgba(150,80,90,0)");
    rim.addColorStop(1, "rgba(120,70,90,0.34)");
    disc(0.7, rim);
    disc(0.33, "#17101c");
    // Smaller than the dark disc beneath, which leaves a ring 0.038 of the width round the iris.
    disc(0.292, colour);
    // Brighter below, where light passes through the iris.
    const shine = brush.createRadialGradient(middle, middle + width * 0.17, 0, middle, middle + width * 0.1, width * 0.24);
    shine.addColorStop(0, "rgba(255,255,235,0.6)");
    shine.addColorStop(1, "rgba(255,255,235,0)");
    disc(0.282, shine);
    const dusk = brush.createLinearGradient(0, middle - width * 0.3, 0, middle + width * 0.05);
    dusk.addColorStop(0, "rgba(20,8,30,0.5)");
    dusk.addColorStop(1, "rgba(20,8,30,0)");
    disc(0.292, dusk);
    // Drawn after both gradients, so neither tints the pupil.
    disc(0.14, "#08050b");
    disc(0.088, "#ffffff", -0.1, -0.105);
    disc(0.04, "rgba(255,255,255,0.75)", 0.1, 0.11);
  };

/** An eyelid, redder towards the lashes. `line`: share that the lashes take up; `dusk`: how dark the lid is. */
export const paintLid =
  (skin: string, line: number, dusk: number, lashes = "#1c0f17"): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, skin);
    const shade = brush.createLinearGradient(0, 0, 0, height);
    shade.addColorStop(0, `rgba(150,56,66,${dusk * 0.75})`);
    shade.addColorStop(0.3, `rgba(150,56,66,${dusk * 0.55})`);
    shade.addColorStop(1 - line, `rgba(130,42,56,${dusk})`);
    brush.fillStyle = shade;
    brush.fillRect(-4, -4, width + 8, height + 8);
    brush.fillStyle = lashes;
    // With a height of 100 and `line` 0.2, the band runs from 80 to 104, as far past the edge as
    // the shade.
    brush.fillRect(-4, height * (1 - line), width + 8, height * line + 4);
  };

import { fill } from "./cloth.ts";
import type { Paint } from "./Skin.ts";

/** An iris in the middle of the white, lit from above. */
export const paintBall =
  (colour: string): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, "#fffcf6");
    const middle = width / 2;
    const disc = (radius: number, paint: string | CanvasGradient, dx = 0, dy = 0): void => {
      brush.fillStyle = paint;
      brush.beginPath();
      brush.arc(middle + dx * width, middle + dy * width, radius * width, 0, Math.PI * 2);
      brush.fill();
    };
    const rim = brush.createRadialGradient(middle, middle, width * 0.3, middle, middle, width * 0.6);
    rim.addColorStop(0, "rgba(150,80,90,0)");
    rim.addColorStop(1, "rgba(110,45,70,0.6)");
    disc(0.7, rim);
    disc(0.31, "#17101c");
    disc(0.272, colour);
    // Brighter below, where the light comes through.
    const shine = brush.createRadialGradient(middle, middle + width * 0.17, 0, middle, middle + width * 0.1, width * 0.24);
    shine.addColorStop(0, "rgba(255,255,235,0.6)");
    shine.addColorStop(1, "rgba(255,255,235,0)");
    disc(0.262, shine);
    const dusk = brush.createLinearGradient(0, middle - width * 0.3, 0, middle + width * 0.05);
    dusk.addColorStop(0, "rgba(20,8,30,0.7)");
    dusk.addColorStop(1, "rgba(20,8,30,0)");
    disc(0.272, dusk);
    disc(0.125, "#08050b");
    disc(0.072, "#ffffff", -0.09, -0.1);
    disc(0.026, "rgba(255,255,255,0.8)", 0.085, 0.095);
  };

/** Skin that darkens towards the lashes, which take up `line` of it; `dusk`: how dark it is. */
export const paintLid =
  (skin: string, line: number, dusk: number): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, skin);
    const shade = brush.createLinearGradient(0, 0, 0, height);
    shade.addColorStop(0, `rgba(80,28,46,${dusk * 0.75})`);
    shade.addColorStop(0.3, `rgba(80,28,46,${dusk * 0.55})`);
    shade.addColorStop(1 - line, `rgba(70,22,40,${dusk})`);
    brush.fillStyle = shade;
    brush.fillRect(-4, -4, width + 8, height + 8);
    brush.fillStyle = "#1c0f17";
    brush.fillRect(-4, height * (1 - line), width + 8, height * line + 4);
  };

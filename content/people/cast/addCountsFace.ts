/*
 * Builds a gaunt head with a jaw, fangs and burning eyes. Swatches for face, back, throat and
 * teeth are painted first, then handed to the head together with a relief made from the same skull
 * shape as the shading. The eyes follow last, placed on a surface derived from that relief, and
 * get their glow at the end.
 */
import { addEyes } from "../body/addEyes.ts";
import { addJawedHead } from "../body/addJawedHead.ts";
import type { Body } from "../body/Body.ts";
import { band, plain } from "../body/cloth.ts";
import { gauntRelief, gauntSkin } from "../body/gauntRelief.ts";
import { faceSurface } from "../body/head.ts";
import { shadeRelief } from "../body/shadeRelief.ts";
import type { Paint } from "../body/Skin.ts";
import { spot } from "../body/spot.ts";
import { burningIris } from "./burning.ts";
import { throatPaint } from "./throatPaint.ts";

/**
 * Used three times: for the shading in `gauntSkin`, for the form in `gauntRelief`, and for the
 * height of the mouth. Change it here, or painted and modelled features drift apart.
 */
const SKULL_SHAPE = { brow: 1.1, cheeks: 1.15, hollow: 1.1, nose: 1.1, hook: 1.4, chin: 1.1, wrinkles: 0.6, mouth: -0.6 };
const HEAD_WIDTH = 0.35;

/** Sleepless eyes and thin lips. */
const paintFace: Paint = (brush, width, height) => {
  for (const side of [-1, 1]) {
    const x = width * (0.5 + side * 0.195);
    spot(brush, x, height * 0.53, width * 0.13, "rgba(66,14,40,0.75)", 0.8);
    spot(brush, x + side * width * 0.02, height * 0.575, width * 0.09, "rgba(70,20,50,0.5)", 0.5);
    brush.fillStyle = "#120c18";
    brush.beginPath();
    // The brow climbs outwards, from 0.462 of the height beside the nose to 0.36 at its outer end,
    // which gives the scowl.
    brush.moveTo(width * (0.5 + side * 0.055), height * 0.462);
    brush.quadraticCurveTo(width * (0.5 + side * 0.2), height * 0.405, width * (0.5 + side * 0.38), height * 0.36);
    brush.quadraticCurveTo(width * (0.5 + side * 0.2), height * 0.44, width * (0.5 + side * 0.06), height * 0.486);
    brush.fill();
    brush.strokeStyle = "rgba(70,60,110,0.4)";
    brush.lineWidth = 1.2;
    brush.beginPath();
    brush.moveTo(width * (0.5 + side * 0.4), height * 0.24);
    brush.bezierCurveTo(width * (0.5 + side * 0.34), height * 0.3, width * (0.5 + side * 0.43), height * 0.33, width * (0.5 + side * 0.39), height * 0.42);
    brush.stroke();
  }
  // The scale of 0.2 flattens the round spot into lips: at a width of 184 it reaches 35 pixels to
  // each side but only 7 up and down.
  spot(brush, width / 2, height * 0.8, width * 0.19, "rgba(96,16,34,0.85)", 0.2);
};

/** Adds the count's gaunt face. */
export function addCountsFace(body: Body): void {
  const { skin } = body;
  body.skull = { wide: HEAD_WIDTH, deep: 0.42, cheeks: 0.07, jowls: 0.02 };
  const clay = { shadow: "48,28,66", light: "250,246,255" };
  const front = skin.keep(skin.add(184, 232, plain("#c6c8d6"), shadeRelief(gauntSkin(SKULL_SHAPE, HEAD_WIDTH), clay), paintFace));
  const back = skin.add(16, 60, plain("#8f8ea2"));
  const inside = skin.add(30, 40, throatPaint("#5a0a18"));
  const teeth = skin.add(16, 30, plain("#e9dfc4"), band(0, 0.4, "#8a5a48"));
  const relief = gauntRelief(SKULL_SHAPE);
  // Both rows of teeth read the same from either end. In the upper one the third from each end
  // measures 0.105 against 0.045 at most for the others, which makes the fangs.
  addJawedHead(body, {
    front,
    back,
    inside,
    teeth,
    jaw: 0.36,
    relief,
    mouth: { at: SKULL_SHAPE.mouth, wide: 0.4 },
    upper: [0.03, 0.035, 0.105, 0.04, 0.045, 0.045, 0.04, 0.105, 0.035, 0.03],
    lower: [0.03, 0.05, 0.03, 0.035, 0.035, 0.03, 0.05, 0.03],
  });
  addEyes(body, { skin: "#5c3450", eyes: "#ff2a3c", brows: "", eyeSize: 0.74, eyeTilt: 16, lids: 0.8 }, faceSurface(body, relief));
  // Guarded because the swatch of the eyes may be absent; the face then simply goes without this
  // glow.
  if (skin.eyes) skin.glow(skin.eyes, burningIris(["#fff2e0", "#ff2a30", "#6a0412"], { radius: 0.17, slit: true }));
}

import type { Paint } from "./Skin.ts";

/** Features of a hider's face. Colours are "#rrggbb", angles degrees. */
export interface Face {
  skin: string;
  eyes: string;
  brows: string;
  lips?: string;

  /** Half width of the head as a share of its height: 0.36 is narrow, 0.44 round. */
  wide?: number;
  /** How narrow the chin is. */
  jaw?: number;
  /** Additional width at the cheekbones, as a share. */
  cheeks?: number;
  /** Additional width at the corners of the jaw, as a share. */
  jowls?: number;

  /** Length of the nose as a share of the head's height. */
  nose?: number;
  /** Factor on the width of the nose. */
  noseWide?: number;

  /** Scale of the eyes. */
  eyeSize?: number;
  /** Positive values raise the outer corners. */
  eyeTilt?: number;
  /** How far the lids are open: 0.5 looks sleepy, 1 normal, 1.2 startled. */
  lids?: number;
  lashes?: boolean;
  /** Direction of the eyes, as shares of their size. */
  gaze?: readonly [left: number, up: number];

  /** Positive values look stern. */
  browTilt?: number;
  browWeight?: number;
  /** How much higher the left brow is, as a share of the face. */
  browLift?: number;

  /** Height of the mouth's corners, −1 to 1.3. */
  smile?: number;
  /** How much higher the left corner is. */
  smirk?: number;
  /** How far the mouth is open, 0 to 1; teeth are visible from 0.2 on. */
  open?: number;
  mouthWide?: number;

  blush?: string;
  /** Colour and opacity of stubble: "rgba(…)". */
  stubble?: string;
  /** Wrinkles, 0 to 1. */
  age?: number;
  /** Details that are painted last. */
  more?: Paint;
}

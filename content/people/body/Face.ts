import type { Paint } from "./Skin.ts";

/** What makes a face somebody's own. Colours are "#rrggbb", angles degrees. */
export interface Face {
  skin: string;
  eyes: string;
  brows: string;
  lips?: string;

  /** Half the head's width as a share of its height: 0.36 is long and narrow, 0.44 round. */
  wide?: number;
  /** How narrow the chin is. */
  jaw?: number;
  /** Shares of the width that stand out (or in): the cheekbones, and the corners of the jaw. */
  cheeks?: number;
  jowls?: number;

  /** How far the nose stands out, as a share of the head's height, and its width; 1 is ordinary. */
  nose?: number;
  noseWide?: number;

  /** 1 is ordinary. */
  eyeSize?: number;
  /** Positive lifts the outer corners. */
  eyeTilt?: number;
  /** How far the lids are open: 0.5 looks sleepy or sly, 1 ordinary, 1.2 startled. */
  lids?: number;
  lashes?: boolean;
  /** Where they look: shares of the eye, to the left and up. */
  gaze?: readonly [left: number, up: number];

  /** Positive looks stern. */
  browTilt?: number;
  browWeight?: number;
  /** Raises the left brow more than the right one, as a share of the face. */
  browLift?: number;

  /** The corners of the mouth, −1 to 1.3, and how much higher the left one is. */
  smile?: number;
  smirk?: number;
  /** How far the mouth is open, 0 to 1; teeth show from 0.2 on. */
  open?: number;
  mouthWide?: number;

  blush?: string;
  /** Colour of a beard that was shaved in the morning, with its strength: "rgba(…)". */
  stubble?: string;
  /** 0 to 1: folds beside the mouth, below the eyes and across the brow. */
  age?: number;
  /** Painted last. */
  more?: Paint;
}

import { MathUtils } from "three";
import { timer } from "../../time/timer.ts";
import { hexColour } from "../hexColour.ts";
import type { Swing3D } from "../Swing3D.ts";
import type { SwingSettings } from "../SwingSettings.ts";

/** Numbers of each blade. */
export const BLADE_SIZE = 32;
/** Offset of the world matrix. */
const MATRIX_OFFSET = 0;
/** Offset of the progress of blow and fading. */
const TIME_OFFSET = 28;

/** Delay of each blade above or below the middle one, in seconds. */
const BLADE_DELAY = 0.012;
/** Reduction of its radius, in metres. */
const BLADE_SHORTENING = 0.1;

const easeOut = (share: number): number => 1 - (1 - share) ** 2.2;

/** The constant part of the data, in the order of the shader's attributes. */
function numbersOf({
  arc,
  radius,
  width,
  colours,
  follows = false,
  blades = 1,
  apart = 0.2,
}: SwingSettings): Float32Array[] {
  const [edge, trail] = colours.map((colour) => hexColour(colour).toArray());
  return Array.from({ length: blades }, (_, blade) => {
    const aside = blade - (blades - 1) / 2;
    const shape = [...arc.map(MathUtils.degToRad), radius - Math.abs(aside) * BLADE_SHORTENING, width];
    const numbers = new Float32Array(BLADE_SIZE);
    numbers.set([...edge, follows ? 1 : 0, ...trail, 0, ...shape, 0, 0, blade, aside * apart], MATRIX_OFFSET + 16);
    return numbers;
  });
}

const cache = new WeakMap<Swing3D, SwingNumbers>();

/** Data of a blow for the shader. */
export class SwingNumbers {
  readonly blades: readonly Float32Array[];
  /** Start of the blow whose position is stored: the trail stays there while the attacker moves on. */
  private placed: number | undefined;

  private constructor(private readonly settings: SwingSettings) {
    this.blades = numbersOf(settings);
  }

  /** Undefined while nothing is visible. */
  static of(swing: Swing3D): SwingNumbers | undefined {
    const { settings, startedAt, node } = swing;
    if (!settings) return undefined;
    const seconds = (timer.now - startedAt) / 1000 - settings.delay;
    if (seconds < 0 || seconds > settings.time + settings.fade) return undefined;
    let numbers = cache.get(swing);
    if (numbers?.settings !== settings) cache.set(swing, (numbers = new SwingNumbers(settings)));
    if (numbers.placed !== startedAt)
      for (const blade of numbers.blades) blade.set(node.object.matrixWorld.elements, MATRIX_OFFSET);
    numbers.placed = startedAt;
    numbers.setTime(seconds);
    return numbers;
  }

  private setTime(seconds: number): void {
    const { time, fade } = this.settings;
    const middle = (this.blades.length - 1) / 2;
    this.blades.forEach((numbers, blade) => {
      const late = Math.abs(blade - middle) * BLADE_DELAY;
      numbers[TIME_OFFSET] = 1.02 * easeOut(Math.min(1, Math.max(0, seconds - late) / time));
      numbers[TIME_OFFSET + 1] = Math.max(0, seconds - time) / fade;
    });
  }
}

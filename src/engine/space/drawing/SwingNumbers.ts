import { MathUtils } from "three";
import { timer } from "../../time/timer.ts";
import { hexColour } from "../hexColour.ts";
import type { Swing3D } from "../Swing3D.ts";
import type { SwingSettings } from "../SwingSettings.ts";

/** Numbers of one blade, and where the changing ones stand: the place in the world, and the clock's. */
export const BLADE_NUMBERS = 32;
const PLACE = 0;
const CLOCK = 28;

/** Seconds, and metres, by which blades above and below the middle one lag behind. */
const LATE = 0.012;
const SHORT = 0.1;

const easeOut = (share: number): number => 1 - (1 - share) ** 2.2;

/** What never changes, in the shader's order. */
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
    const shape = [...arc.map(MathUtils.degToRad), radius - Math.abs(aside) * SHORT, width];
    const numbers = new Float32Array(BLADE_NUMBERS);
    numbers.set([...edge, follows ? 1 : 0, ...trail, 0, ...shape, 0, 0, blade, aside * apart], PLACE + 16);
    return numbers;
  });
}

const known = new WeakMap<Swing3D, SwingNumbers>();

/** What the graphics card must know of a blow's blades. */
export class SwingNumbers {
  /** For each of them. */
  readonly blades: readonly Float32Array[];
  /** The swing that has its place: the air keeps it, wherever who strikes goes on to. */
  private placed: number | undefined;

  private constructor(private readonly settings: SwingSettings) {
    this.blades = numbersOf(settings);
  }

  /** Undefined while nothing of it is seen. */
  static of(swing: Swing3D): SwingNumbers | undefined {
    const { settings, startedAt, node } = swing;
    if (!settings) return undefined;
    const seconds = (timer.now - startedAt) / 1000 - settings.delay;
    if (seconds < 0 || seconds > settings.time + settings.fade) return undefined;
    let numbers = known.get(swing);
    if (numbers?.settings !== settings) known.set(swing, (numbers = new SwingNumbers(settings)));
    if (numbers.placed !== startedAt)
      for (const blade of numbers.blades) blade.set(node.object.matrixWorld.elements, PLACE);
    numbers.placed = startedAt;
    numbers.turn(seconds);
    return numbers;
  }

  private turn(seconds: number): void {
    const { time, fade } = this.settings;
    const middle = (this.blades.length - 1) / 2;
    this.blades.forEach((numbers, blade) => {
      const late = Math.abs(blade - middle) * LATE;
      numbers[CLOCK] = 1.02 * easeOut(Math.min(1, Math.max(0, seconds - late) / time));
      numbers[CLOCK + 1] = Math.max(0, seconds - time) / fade;
    });
  }
}

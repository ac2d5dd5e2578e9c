import { UIManager } from "./UIManager.ts";

/** Duration and delay of a fade in ms. */
type Fade = [duration?: number | undefined, delay?: number | undefined];

/** Changes the stage behind a fade to black. Fades back even after an error. */
export async function inTheDark(
  change: () => unknown,
  { dark = [], light = [] }: { dark?: Fade; light?: Fade } = {},
): Promise<void> {
  await UIManager.playDarkPageAni(true, ...dark);
  try {
    await change();
  } finally {
    await UIManager.playDarkPageAni(false, ...light);
  }
}

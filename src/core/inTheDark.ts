import { UIManager } from "./UIManager.ts";

/** ms that a fade takes, and before it begins. */
type Fade = [duration?: number | undefined, delay?: number | undefined];

/** Changes what is on the stage while all is dark. The light comes back even when the change fails. */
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

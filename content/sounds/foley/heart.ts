import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/**
 * One recorded beat, as it is heard in one's own ears. Phones play only what is added: the same beat, six times as fast. It
 * begins softly, or it would knock.
 */
export function heartbeat(): Sound {
  const knock = recording("heart", 6).gain((time) => 1 - Math.exp(-time / 0.012));
  return recording("heart").drive(2).highpass(110).add(knock, 0, 0.8).to(1);
}

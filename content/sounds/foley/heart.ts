import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** One recorded beat, as it is heard in one's own ears. Phones play only what is added: the same beat, six times as fast. */
export function heartbeat(): Sound {
  return recording("heart").drive(2).highpass(110).add(recording("heart", 6), 0, 0.8).to(1);
}

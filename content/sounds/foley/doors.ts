import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Rust that gives way, slowly and then at once; the slower, the heavier the door. */
export const hinge = (speed = 0.3): Sound => recording("doorSteelOpen", speed);

/** The castle's gate falls shut. */
export const slam = (): Sound => recording("doorShut", 0.9).add(recording("doorHeavy", 0.7), 0, 0.7).to(1);

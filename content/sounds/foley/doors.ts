import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Rusty hinge. A lower speed makes the door heavier. */
export const hinge = (speed = 0.3): Sound => recording("doorSteelOpen", speed);

/** The castle's gate as it shuts. */
export const slam = (): Sound => recording("doorShut", 0.9).add(recording("doorHeavy", 0.7), 0, 0.7).to(1);

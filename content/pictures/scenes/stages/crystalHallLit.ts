import type { Stage } from "../Stage.ts";
import { crystalHall } from "./crystalHall.ts";

/** The crystal hall in the light of its crystal. */
export const crystalHallLit = (): Promise<Stage> => crystalHall(true);

import { stage } from "../engine/stage/stage.ts";
import { StageConfig } from "./StageConfig.ts";

/** Scale of the layouts' content: below 1 on stages narrower than designed. */
export const contentScale = (): number =>
  Math.min(1, stage.width / stage.height / (StageConfig.width / StageConfig.height));

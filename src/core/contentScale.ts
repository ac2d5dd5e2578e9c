import { stage } from "../engine/stage/stage.ts";
import { StageConfig } from "./StageConfig.ts";

/** How large the layouts' content is on the present stage: 1, and less on a stage that is narrower than they are. */
export const contentScale = (): number =>
  Math.min(1, stage.width / stage.height / (StageConfig.width / StageConfig.height));

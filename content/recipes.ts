import { Recipe } from "./Recipe.ts";

/** Whoever reads another's results stands below it. */
export const recipes: readonly Recipe[] = [
  new Recipe("people", { program: "people/makePeople.ts" }),
  new Recipe("portraits", { program: "pictures/portraits/build.ts", folders: ["people/portraits"], sources: ["people"] }),
  new Recipe("surfaces", { program: "castle/surfaces/build.ts", sources: ["portraits"] }),
  new Recipe("castle", { program: "castle/build.ts", sources: ["surfaces"] }),
  new Recipe("parlour", { program: "castle/buildFirstRun.ts", sources: ["surfaces"] }),
  new Recipe("effects", { program: "effects/build.ts", sources: ["surfaces"] }),
  new Recipe("sounds", { program: "sounds/makeSounds.ts", folders: ["sounds/recordings"] }),
  new Recipe("drawings", { program: "pictures/build.ts", sources: ["portraits"] }),
  new Recipe("backgrounds", { program: "pictures/scenes/build.ts", folders: ["pictures/scenes/stages"], sources: ["people", "surfaces"], isCostly: true }),
  // Its own tests tell when a letter is missing.
  new Recipe("font", { program: "fonts/cutFont.ts", isCostly: true }),
];

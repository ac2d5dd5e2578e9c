/** Where the game looks for scenes, models and effects. */
export const modelFolder = "public/scene/Conventional";

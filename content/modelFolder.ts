/** Folder of scenes, models and effects. */
export const modelFolder = "public/scene/Conventional";

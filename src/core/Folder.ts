/** Folders of the game's files, as loader addresses. */
export const Folder = {
  tables: "cfg/",
  navMeshes: "cfg/navMesh/",
  /** Models, effects and scenes. */
  prefabs: "scene/Conventional/",
  cut: "loading/",
  /** Skill and prop icons. */
  icons: "gameiii/",
  headIcons: "headIconiii/",
  skinIcons: "skinIconiii/",
  fragments: "pieces/",
  goods: "commercializeiii/",
  commercializeIV: "commercializeIV/",
  sound: "sound/",
  soundsP1: "soundsP1/",
  soundsP2: "soundsP2/",
} as const;

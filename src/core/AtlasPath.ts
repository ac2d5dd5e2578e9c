/** Atlases loaded before the lobby. */
export const AtlasPath = {
  game: "res/atlas/game.atlas",
  gameiii: "res/atlas/gameiii.atlas",
  commercializeiii: "res/atlas/commercializeiii.atlas",
  commercializeIV: "res/atlas/commercializeIV.atlas",
} as const;

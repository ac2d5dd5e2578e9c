import type { Family } from "../Family.ts";
import type { endings } from "./endings.ts";

type Endings = typeof endings;

const ending = (name: keyof Endings) => async () => (await import("./endings.ts")).endings[name]();

/** All music. Pieces are imported only when they are made, since the orchestra loads slowly. */
export const music: readonly Family[] = [
  {
    loudness: -24,
    encoding: "music",
    sounds: {
      musicLobby: async () => (await import("./lobby.ts")).lobby(),
      musicDivination: async () => (await import("./divination.ts")).divination(),
      shrikerWinCG: ending("shrikerWinCG"),
      shrikerDefeatCG: ending("shrikerDefeatCG"),
      pursuerWinCG: ending("pursuerWinCG"),
      pursuerDefeatCG: ending("pursuerDefeatCG"),
    },
  },
  { loudness: -24, encoding: "matchMusic", sounds: { musicHunt: async () => (await import("./hunt.ts")).hunt() } },
  { loudness: -30, encoding: "matchMusic", sounds: { musicHide: async () => (await import("./hide.ts")).hide() } },
  { loudness: -27, encoding: "matchMusic", sounds: { musicChase: async () => (await import("./chase.ts")).chase() } },
];

import type { Family } from "../Family.ts";
import { chase } from "./chase.ts";
import { divination } from "./divination.ts";
import { endings } from "./endings.ts";
import { hide } from "./hide.ts";
import { hunt } from "./hunt.ts";
import { lobby } from "./lobby.ts";

export const music: readonly Family[] = [
  { loudness: -24, encoding: "music", sounds: { musicLobby: lobby, musicDivination: divination, ...endings } },
  { loudness: -24, encoding: "matchMusic", sounds: { musicHunt: hunt } },
  { loudness: -30, encoding: "matchMusic", sounds: { musicHide: hide } },
  { loudness: -22, encoding: "matchMusic", sounds: { musicChase: chase } },
];

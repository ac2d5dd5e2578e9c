import type { Family } from "../Family.ts";
import { chase } from "./chase.ts";
import { divination } from "./divination.ts";
import { endings } from "./endings.ts";
import { hide } from "./hide.ts";
import { hunt } from "./hunt.ts";
import { lobby } from "./lobby.ts";

export const music: readonly Family[] = [
  { loudness: -24, sounds: { musicLobby: lobby, musicHunt: hunt, musicDivination: divination, ...endings } },
  { loudness: -30, sounds: { musicHide: hide } },
  { loudness: -22, sounds: { musicChase: chase } },
];

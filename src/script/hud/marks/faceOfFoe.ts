import { EntityType } from "../../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";

/** The picture that marks a hunter. A puppet has still the face of a friend: that would seem to call for help. */
export function faceOfFoe({ roleData: { type, headIconUrl } }: GameEntity): string {
  return type === EntityType.Puppet ? "gameiii/game_condition_puppet.png" : headIconUrl;
}

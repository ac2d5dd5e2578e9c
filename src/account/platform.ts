import { assign } from "../engine/base/assign.ts";
import { ChannelType, type ChannelName } from "./channels/ChannelType.ts";
import { DefaultPlatform } from "./channels/DefaultPlatform.ts";

export type Platform = DefaultPlatform & Record<`is${ChannelName}`, boolean>;

/** Adds the default operations and channel flags to a channel's object. */
export function installPlatform(own: object | undefined): Platform {
  const defaults = new DefaultPlatform();
  const platform = (own ?? defaults) as Platform;
  platform.showsAdverts ??= own !== undefined && "createRewardedVideoAd" in own;
  const operations = Object.getOwnPropertyNames(DefaultPlatform.prototype);
  for (const name of [...Object.keys(defaults), ...operations] as (keyof DefaultPlatform)[]) {
    if (platform[name] === undefined) assign(platform, { [name]: defaults[name] });
  }
  for (const [channel, type] of Object.entries(ChannelType)) {
    platform[`is${channel as ChannelName}`] = platform.platType === type;
  }
  return platform;
}

/** The current channel. Its own script may set the global `platform` before the game starts. */
export const platform = installPlatform((globalThis as { platform?: object }).platform);

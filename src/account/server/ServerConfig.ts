import { buildSettings } from "../../core/buildSettings.ts";

/** Empty: the address that the game itself came from. */
const address = buildSettings.VITE_SERVER_URL ?? "";

/** Where the game server is, and what the game shares with it. The server reads the same variables. */
export const ServerConfig = {
  /** Base address. */
  ServerUrl: address,
  /** Path of the calls' one entrance, below the base address. */
  ServerBus: "/api/bus",
  /** Base address of the time ping. */
  ServerPingUrl: address,
  /** Enciphers and signs every package: 16, 24 or 32 bytes. */
  secretKey: buildSettings.VITE_SECRET_KEY ?? "castle-night-key",
  /** What every device of the store channel sends beside its own id. */
  devicePassword: buildSettings.VITE_DEVICE_PASSWORD ?? "castle-night-device",
  /** Stands in the save of players whose channel has no tokens to keep. */
  defaultToken: "local",
};

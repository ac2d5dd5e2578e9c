/// <reference types="vite/client" />

/** Set when the game is built; absent outside a build, as in tests. */
const built = import.meta.env as ImportMetaEnv | undefined;

/** Where the game server is, and what the game shares with it. The server reads the same variables. */
export const ServerConfig = {
  /** Base address. Empty: the address that the game itself came from. */
  ServerUrl: (built?.VITE_SERVER_URL as string | undefined) ?? "",
  /** Path of the calls' one entrance, below the base address. */
  ServerBus: "/api/bus",
  /** Base address of the time ping. */
  ServerPingUrl: (built?.VITE_SERVER_URL as string | undefined) ?? "",
  /** Enciphers and signs every package: 16, 24 or 32 bytes. */
  secretKey: (built?.VITE_SECRET_KEY as string | undefined) ?? "castle-night-key",
  /** What every device of the store channel sends beside its own id. */
  devicePassword: (built?.VITE_DEVICE_PASSWORD as string | undefined) ?? "castle-night-device",
  /** Stands in the save of players whose channel has no tokens to keep. */
  defaultToken: "local",
};

/// <reference types="vite/client" />

/** Set when the game is built; absent outside a build, as in tests. */
const built = import.meta.env as ImportMetaEnv | undefined;

/** Where the game server is, and the key that the game shares with it. */
export const ServerConfig = {
  /** Base address. Empty: the address that the game itself came from. */
  ServerUrl: built?.VITE_SERVER_URL ?? "",
  /** Path of the calls" one entrance, below the base address. */
  ServerBus: "/api/bus",
  /** Base address of the time ping. */
  ServerPingUrl: built?.VITE_SERVER_URL ?? "",
  /** Enciphers and signs every package: 16, 24 or 32 bytes. The server reads the same variable. */
  secretKey: built?.VITE_SECRET_KEY ?? "castle-night-key",
};

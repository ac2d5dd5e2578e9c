import { buildSettings } from "../../core/buildSettings.ts";

/** Empty for the address of the game itself. */
const address = buildSettings.VITE_SERVER_URL ?? "";

/** Settings shared with the server, which reads the same variables. */
export const ServerConfig = {
  /** Base address. */
  ServerUrl: address,
  /** Path of all calls. */
  ServerBus: "/api/bus",
  /** Base address for requesting the time. */
  ServerPingUrl: address,
  /** Key for encryption and signatures: 16, 24 or 32 bytes. */
  secretKey: buildSettings.VITE_SECRET_KEY ?? "castle-night-key",
  /** Password of devices on the store channel. */
  devicePassword: buildSettings.VITE_DEVICE_PASSWORD ?? "castle-night-device",
  /** Token in the save of players without a channel. */
  defaultToken: "local",
};

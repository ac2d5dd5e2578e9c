import { vi } from "vitest";

/** The browser's storage, which all tabs share. */
class Device {
  /** Refuses all writes. */
  isFull = false;
  /** Listeners of all tabs for changes by other tabs. */
  readonly listeners: (() => void)[] = [];
  private readonly entries = new Map<string, string>();

  get length(): number {
    return this.entries.size;
  }

  key = (index: number) => [...this.entries.keys()][index] ?? null;
  getItem = (key: string) => this.entries.get(key) ?? null;
  setItem = (key: string, value: string) => {
    if (this.isFull) throw new Error("QuotaExceededError");
    this.entries.set(key, value);
  };
  tellTabs = () => this.listeners.forEach((listener) => listener());
  removeItem = (key: string) => void this.entries.delete(key);
  clear = () => this.entries.clear();

  copy = () => [...this.entries];
  restore = (entries: readonly [string, string][]) => {
    this.clear();
    for (const [key, text] of entries) this.entries.set(key, text);
  };
}

export const device = new Device();
vi.stubGlobal("localStorage", device);
vi.stubGlobal("addEventListener", (_: "storage", listener: () => void) => device.listeners.push(listener));

/** Opens the page anew. Only the device's storage outlives earlier pages. */
export async function openGame(serverAddress: string) {
  vi.resetModules();
  const { ServerConfig } = await import("../../src/account/server/ServerConfig.ts");
  ServerConfig.ServerUrl = ServerConfig.ServerPingUrl = serverAddress;
  const { ServerCache } = await import("../../src/account/server/ServerCache.ts");
  const { ServerApi } = await import("../../src/account/server/ServerApi.ts");
  const { ServerSession } = await import("../../src/account/server/ServerSession.ts");
  const { UserData } = await import("../../src/account/UserData.ts");
  const { GlobalEvents } = await import("../../src/core/GlobalEvents.ts");
  const { realTimer } = await import("../../src/engine/time/realTimer.ts");
  const { runningTimer } = await import("../../src/engine/time/runningTimer.ts");
  const { ticks } = await import("../../src/engine/time/ticks.ts");
  const page = await import("../../src/engine/device/device.ts");
  const hidden: (() => void)[] = [];
  vi.spyOn(page.device, "onHide").mockImplementation((callback) => void hidden.push(callback));
  return {
    api: ServerApi,
    cache: ServerCache.instance,
    session: ServerSession.instance,
    user: UserData.instance,
    events: GlobalEvents.instance,

    /** Starts the services, logs in, and reads the save. */
    async start(): Promise<void> {
      ServerCache.instance.init();
      ServerApi.loginExecution();
      UserData.instance.init();
      await ticks.step(3);
    },

    /** Hides the page, as when the player closes it or changes the tab. */
    hide: () => hidden.forEach((callback) => callback()),

    /** Advances the game's clocks at once. */
    async pass(ms: number): Promise<void> {
      realTimer.advance(ms);
      runningTimer.advance(ms);
      await ticks.step(3);
    },

    /** Runs the game until the condition holds. */
    async until(condition: () => unknown): Promise<void> {
      await vi.waitFor(
        async () => {
          await ticks.step();
          if (!(await condition())) throw new Error(`never came true: ${condition.toString()}`);
        },
        { timeout: 60_000, interval: 5 },
      );
    },
  };
}

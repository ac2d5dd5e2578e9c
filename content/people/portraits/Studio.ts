import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { openBrowser } from "../../../scripts/openBrowser.ts";

export interface Sitter {
  /** File name without ending, such as "r_1001_1". */
  model: string;
  clip?: string;
  /** Seconds into the clip. */
  time?: number;
  at?: readonly [number, number, number];
  /** Degrees to the left. */
  turn?: number;
  /** Wears another of the characters' pictures, such as "r_1001_zombie". */
  picture?: string;
}

/** Light with soft shadows. */
export interface Lamp {
  colour: string;
  power: number;
  /** Direction in which it stands: right, up, towards the camera. */
  from: readonly [number, number, number];
  /** From 0, a point, to 1, half the sky. */
  size: number;
}

export interface Shot {
  width: number;
  height: number;
  models: readonly Sitter[];
  /** Transparent without one. */
  background?: string;
  frame: { low: number; high: number; middle?: number; depth?: number };
  /** Degrees that the camera looks down. */
  pitch?: number;
  power?: number;
  /** Instead of the usual light; takes as many times longer as there are `rounds`. */
  lamps?: readonly Lamp[];
  rounds?: number;
}

export interface Measures {
  head: [number, number, number];
  low: number;
  high: number;
  wide: number;
}

const SITE = "http://studio.local";
const KINDS: Record<string, string> = { ".js": "text/javascript", ".html": "text/html", ".png": "image/png" };
const PAGE = `<!doctype html><script type="importmap">{"imports":{"three":"/node_modules/three/build/three.module.js",
"three/addons/":"/node_modules/three/examples/jsm/"}}</script><script type="module" src="/content/people/portraits/studio.js"></script>`;

/** Photographs models in a browser without a window. Start it from the project's root. */
export class Studio {
  private constructor(
    private readonly browser: Browser,
    private readonly page: Page,
  ) {}

  static async open(): Promise<Studio> {
    const browser = await openBrowser();
    const page = await browser.newPage();
    page.on("pageerror", (error) => console.error(error));
    await page.route(`${SITE}/**`, async (route) => {
      const path = new URL(route.request().url()).pathname;
      if (path === "/") return route.fulfill({ contentType: "text/html", body: PAGE });
      const body = await readFile(join(".", path)).catch(() => undefined);
      if (!body) return route.fulfill({ status: 404 });
      return route.fulfill({ contentType: KINDS[extname(path)] ?? "application/octet-stream", body });
    });
    await page.goto(SITE);
    await page.waitForFunction("window.ready");
    return new Studio(browser, page);
  }

  /** A PNG. */
  async shoot(shot: Shot): Promise<Buffer> {
    const address = await this.page.evaluate<string>(`window.shoot(${JSON.stringify(shot)})`);
    return Buffer.from(address.slice(address.indexOf(",") + 1), "base64");
  }

  /** Head and shoulders on a transparent ground, turned a little to the side. */
  async headIcon(model: string, size: number, clip = "stand"): Promise<Buffer> {
    const { head, high } = await this.measure(model, clip);
    const reach = Math.min(0.36, Math.max(0.24, (high - head[1]) * 1.1));
    return this.shoot({
      width: size,
      height: size,
      models: [{ model, clip, turn: 18 }],
      power: 1.15,
      frame: { low: head[1] - reach * 1.1, high: head[1] + reach, depth: head[2] },
    });
  }

  async close(): Promise<void> {
    await this.browser.close();
  }

  /** Where the eyes are and how much room the figure takes, in metres. */
  measure(model: string, clip: string, time = 0): Promise<Measures> {
    return this.page.evaluate<Measures>(`window.headOf(${JSON.stringify(model)}, ${JSON.stringify(clip)}, ${time})`);
  }
}

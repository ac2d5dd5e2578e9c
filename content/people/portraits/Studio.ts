import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { openBrowser } from "../../../scripts/openBrowser.ts";

export interface Sitter {
  /** File name without its extension, such as "r_1001_1". */
  model: string;
  clip?: string;
  /** Seconds into the clip. */
  time?: number;
  at?: readonly [number, number, number];
  /** Degrees to the left. */
  turn?: number;
  /** Another of the characters' textures, such as "r_1001_zombie". */
  picture?: string;
}

/** An area light with soft shadows. */
export interface Lamp {
  colour: string;
  /** Factor on the default lights. */
  power: number;
  /** Direction of the lamp: right, up, towards the camera. */
  from: readonly [number, number, number];
  /** From 0, a point, to 1, half the sky. */
  size: number;
}

export interface Shot {
  width: number;
  height: number;
  models: readonly Sitter[];
  /** Colour; transparent by default. */
  background?: string;
  frame: { low: number; high: number; middle?: number; depth?: number };
  /** Angle by which the camera looks down, in degrees. */
  pitch?: number;
  power?: number;
  /** Lights that replace the default ones. */
  lamps?: readonly Lamp[];
  /** Number of pictures that soft shadows are averaged from. */
  rounds?: number;
}

export interface Measures {
  head: [number, number, number];
  low: number;
  high: number;
  wide: number;
}

const SITE_URL = "http://studio.local";
const MIME_TYPES: Record<string, string> = { ".js": "text/javascript", ".html": "text/html", ".png": "image/png" };
const PAGE_HTML = `<!doctype html><script type="importmap">{"imports":{"three":"/node_modules/three/build/three.module.js",
"three/addons/":"/node_modules/three/examples/jsm/"}}</script><script type="module" src="/content/people/portraits/studio.js"></script>`;

/** Renders models in a headless browser. Runs from the project's root. */
export class Studio {
  private constructor(
    private readonly browser: Browser,
    private readonly page: Page,
  ) {}

  static async open(): Promise<Studio> {
    const browser = await openBrowser();
    const page = await browser.newPage();
    page.on("pageerror", (error) => console.error(error));
    await page.route(`${SITE_URL}/**`, async (route) => {
      const path = new URL(route.request().url()).pathname;
      if (path === "/") return route.fulfill({ contentType: "text/html", body: PAGE_HTML });
      const body = await readFile(join(".", path)).catch(() => undefined);
      if (!body) return route.fulfill({ status: 404 });
      return route.fulfill({ contentType: MIME_TYPES[extname(path)] ?? "application/octet-stream", body });
    });
    await page.goto(SITE_URL);
    await page.waitForFunction("window.ready");
    return new Studio(browser, page);
  }

  /** Renders a PNG. */
  async shoot(shot: Shot): Promise<Buffer> {
    const address = await this.page.evaluate<string>(`window.shoot(${JSON.stringify(shot)})`);
    return Buffer.from(address.slice(address.indexOf(",") + 1), "base64");
  }

  /** Renders head and shoulders on a transparent ground, turned a little to the side. */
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

  /** Position of the eyes and size of the figure, in metres. */
  measure(model: string, clip: string, time = 0): Promise<Measures> {
    return this.page.evaluate<Measures>(`window.headOf(${JSON.stringify(model)}, ${JSON.stringify(clip)}, ${time})`);
  }
}

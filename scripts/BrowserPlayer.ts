import type { Browser, Page } from "playwright-core";
import { Layer } from "../src/core/screens/Layer.ts";
import type { Point } from "../src/engine/stage/Point.ts";

export interface PlayerOptions {
  url: string;
  /** The window, in pixels of the page. */
  size?: readonly [width: number, height: number];
  /** Fingers instead of a mouse, where the browser can be told to have some: only Chromium can. */
  touch?: boolean;
  /** Scripts of the site that come into each page beside the game. */
  tools?: readonly string[];
  /** Fields of the save that the device has kept from earlier, by their keys. */
  save?: Readonly<Record<string, string>>;
  /** Called before the page is asked for. */
  prepare?: (page: Page) => Promise<unknown>;
  /** Files won't come, at least not all at first. */
  isCutOff?: boolean;
}

/** Pixels of the page. */
const EDGE = 5;

/** What the console says without a network. Firefox gives no reason why something doesn't come. */
const NO_NETWORK = /ERR_INTERNET_DISCONNECTED|ERR_FAILED|Failed to fetch|the site says nothing|^\[.+\] Error$/;

/** ms that the slowest step may take in a browser that draws in software. */
const PATIENCE = 180_000;

// These run in the page, as texts: the page knows nothing of this file.
/** Firefox runs scripts on the empty page, too, with which each window begins. */
const IN_GAME = 'self.origin !== "null"';
const TOP = "window.UIMgr?.topUI()?.$uiConfig.class.split('/').pop()";
const ROOT = "(() => { let node = UIMgr.topUI(); while (node.parent) node = node.parent; return node; })()";
/** The black that covers the stage while screens change takes all touches. */
const LIGHT = `!${ROOT}.children.some((node) => node.visible && node.zOrder === ${Layer.curtain}) && ${ROOT}.inputEnabled`;

/**
 * The middle of a node, once it stands still: what opens grows out of nothing, and a touch would miss it. What never
 * rests is touched all the same, after a second or two.
 */
const MIDDLE = `async (node) => {
  const look = () => [0, 0.5].map((part) => node.localToStage({ x: node.width * part, y: node.height * part }));
  const same = (a, b) => a.x === b.x && a.y === b.y;
  let [corner, middle] = look();
  for (let i = 0; i < 50; i++) {
    await new Promise((go) => setTimeout(go, 30));
    const before = [corner, middle];
    [corner, middle] = look();
    if (same(corner, before[0]) && same(middle, before[1]) && !same(corner, middle)) break;
  }
  return middle;
}`;

/** Plays the built game in a real browser. Buttons are named as members of the top screen, such as "d1.d1". */
export class BrowserPlayer {
  readonly errors: string[] = [];
  /** The network goes and comes back with each touch. */
  isPatchy = false;
  private isOffline = false;
  private expectsTrouble: boolean;
  /** Pixels of the page for each of the stage. */
  private scale: number | undefined;

  private constructor(
    readonly page: Page,
    /** Else it uses a mouse. */
    readonly hasFingers: boolean,
    /** Its pictures are named after it, except for Chromium's. */
    private readonly browser: string,
    isCutOff = false,
  ) {
    this.expectsTrouble = isCutOff;
    page.setDefaultTimeout(PATIENCE);
    page.on("pageerror", (error) => this.errors.push(String(error.stack)));
    page.on("console", (message) => message.type() === "error" && this.noteError(message.text()));
  }

  static async open(browser: Browser, options: PlayerOptions): Promise<BrowserPlayer> {
    const [width, height] = options.size ?? [667, 375];
    const kind = browser.browserType().name();
    const hasFingers = (options.touch ?? false) && kind === "chromium";
    const viewport = { width, height };
    const context = await browser.newContext(hasFingers ? { viewport, hasTouch: true, isMobile: true } : { viewport });
    const save = JSON.stringify(options.save ?? {});
    await context.addInitScript(`if (${IN_GAME} && !localStorage.length) Object.assign(localStorage, ${save})`);
    for (const tool of options.tools ?? []) {
      await context.addInitScript(`if (${IN_GAME}) addEventListener("DOMContentLoaded", () => import("/${tool}"))`);
    }
    const player = new BrowserPlayer(await context.newPage(), hasFingers, kind, options.isCutOff);
    await options.prepare?.(player.page);
    // What never comes would be waited for.
    await player.page.goto(options.url, { waitUntil: options.isCutOff ? "commit" : "load" });
    return player;
  }

  /** Waits until an expression holds in the page, at most `patience` ms; `screen` stands for the top screen. */
  async until(expression: string, patience?: number): Promise<void> {
    await this.page.waitForFunction(`window.UIMgr?.topUI() && ((screen) => ${expression})(UIMgr.topUI())`, undefined, {
      timeout: patience,
    });
  }

  async untilScreen(name: string): Promise<void> {
    await this.page.waitForFunction(`${TOP} === "${name}"`);
  }

  /** The value of an expression, as `until` knows it. */
  read<T>(expression: string): Promise<T> {
    return this.page.evaluate(`((screen) => ${expression})(UIMgr.topUI())`);
  }

  /** Waits until the top screen has this button, and nothing covers it. */
  async untilTouchable(button: string): Promise<void> {
    await this.until(`screen.${button}?.takesTouches && ${LIGHT}`);
  }

  async tap(button: string): Promise<void> {
    await this.untilTouchable(button);
    if (this.isPatchy) await this.cutNetwork(!this.isOffline);
    const { x, y } = await this.toPage(await this.read<Point>(`(${MIDDLE})(screen.${button})`));
    await (this.hasFingers ? this.page.touchscreen.tap(x, y) : this.page.mouse.click(x, y));
  }

  /** From the stage to the page, and not too near to its edge. */
  async toPage({ x, y }: Point): Promise<Point> {
    this.scale ??= await this.read<number>(`${ROOT}.clientScaleX`);
    const { width, height } = this.page.viewportSize()!;
    const within = (value: number, most: number) => Math.min(most - EDGE, Math.max(EDGE, value * this.scale!));
    return { x: within(x, width), y: within(y, height) };
  }

  async cutNetwork(cut: boolean): Promise<void> {
    this.isOffline = cut;
    this.expectsTrouble ||= cut;
    await this.page.context().setOffline(cut);
  }

  /** What was to be expected without a network is no error. */
  private noteError(text: string): void {
    if (!this.expectsTrouble || !NO_NETWORK.test(text)) this.errors.push(text);
  }

  async picture(name: string): Promise<void> {
    await this.page.evaluate("window.hands?.draw()");
    // Firefox shows what has been drawn a frame or two later.
    await this.page.evaluate("new Promise((shown) => requestAnimationFrame(() => requestAnimationFrame(shown)))");
    const mark = this.browser === "chromium" ? "" : `-${this.browser}`;
    await this.page.screenshot({ path: `.cache/journeys/${name}${mark}.png` });
  }

  async close(): Promise<void> {
    await this.page.context().close();
  }
}

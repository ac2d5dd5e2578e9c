import type { Browser, Page } from "playwright-core";
import { Layer } from "../src/core/screens/Layer.ts";
import type { Point } from "../src/engine/stage/Point.ts";

export interface PlayerOptions {
  url: string;
  /** Size of the window in CSS pixels. */
  size?: readonly [width: number, height: number];
  /** Whether to use fingers instead of a mouse. Only in Chromium. */
  touch?: boolean;
  /** Additional scripts for the page. */
  tools?: readonly string[];
  /** Initial entries of local storage. */
  save?: Readonly<Record<string, string>>;
  /** Called before the page is opened. */
  prepare?: (page: Page) => Promise<unknown>;
  /** Whether files will be missing at first. */
  isCutOff?: boolean;
}

/** Minimum distance of touches from the edge of the page, in pixels. */
const EDGE_MARGIN = 5;

/** Console messages without a network. Firefox gives no reason. */
const NETWORK_ERROR = /ERR_INTERNET_DISCONNECTED|ERR_FAILED|Failed to fetch|the site doesn't respond|^\[.+\] Error$/;

/** Time limit for each step in ms. Long, for browsers that draw in software. */
const TIMEOUT = 180_000;

// Expressions for the page.
/** False on the empty page with which windows start in Firefox. */
const IN_GAME = 'self.origin !== "null"';
const TOP_SCREEN = "window.UIMgr?.topUI()?.$uiConfig.class.split('/').pop()";
const STAGE = "(() => { let node = UIMgr.topUI(); while (node.parent) node = node.parent; return node; })()";
/** Whether the stage takes touches, and no black overlay covers it. */
const IS_INPUT_OPEN = `!${STAGE}.children.some((node) => node.visible && node.zOrder === ${Layer.curtain}) && ${STAGE}.inputEnabled`;

/** Finds the centre of a node after its animation has ended. Nodes that never rest are used after about two seconds. */
const FIND_CENTRE = `async (node) => {
  const measure = () => [0, 0.5].map((part) => node.localToStage({ x: node.width * part, y: node.height * part }));
  const same = (a, b) => a.x === b.x && a.y === b.y;
  let [corner, middle] = measure();
  for (let i = 0; i < 50; i++) {
    await new Promise((go) => setTimeout(go, 30));
    const before = [corner, middle];
    [corner, middle] = measure();
    if (same(corner, before[0]) && same(middle, before[1]) && !same(corner, middle)) break;
  }
  return middle;
}`;

/** Plays the built game in a browser. Buttons are named as members of the top screen, such as "d1.d1". */
export class BrowserPlayer {
  readonly errors: string[] = [];
  /** Whether each touch turns the network on or off. */
  isUnstable = false;
  private isOffline = false;
  private ignoresNetworkErrors: boolean;
  /** CSS pixels per unit of the stage. */
  private scale: number | undefined;

  private constructor(
    readonly page: Page,
    /** Whether it uses fingers instead of a mouse. */
    readonly hasFingers: boolean,
    /** Suffix for the pictures, except in Chromium. */
    private readonly browser: string,
    isCutOff = false,
  ) {
    this.ignoresNetworkErrors = isCutOff;
    page.setDefaultTimeout(TIMEOUT);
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
    // With missing files the page never finishes loading.
    await player.page.goto(options.url, { waitUntil: options.isCutOff ? "commit" : "load" });
    return player;
  }

  /** Waits until an expression is true in the page. `screen` is the top screen; `patience` the time limit in ms. */
  async until(expression: string, patience?: number): Promise<void> {
    await this.page.waitForFunction(`window.UIMgr?.topUI() && ((screen) => ${expression})(UIMgr.topUI())`, undefined, {
      timeout: patience,
    });
  }

  async untilScreen(name: string): Promise<void> {
    await this.page.waitForFunction(`${TOP_SCREEN} === "${name}"`);
  }

  /** Value of an expression, in which `screen` is the top screen. */
  read<T>(expression: string): Promise<T> {
    return this.page.evaluate(`((screen) => ${expression})(UIMgr.topUI())`);
  }

  /** Waits until a button of the top screen takes touches. */
  async untilTouchable(button: string): Promise<void> {
    await this.until(`screen.${button}?.takesTouches && ${IS_INPUT_OPEN}`);
  }

  async tap(button: string): Promise<void> {
    await this.untilTouchable(button);
    if (this.isUnstable) await this.cutNetwork(!this.isOffline);
    const { x, y } = await this.toPage(await this.read<Point>(`(${FIND_CENTRE})(screen.${button})`));
    await (this.hasFingers ? this.page.touchscreen.tap(x, y) : this.page.mouse.click(x, y));
  }

  /** Converts a point on the stage to the page, away from its edges. */
  async toPage({ x, y }: Point): Promise<Point> {
    this.scale ??= await this.read<number>(`${STAGE}.clientScaleX`);
    const { width, height } = this.page.viewportSize()!;
    const within = (value: number, most: number) =>
      Math.min(most - EDGE_MARGIN, Math.max(EDGE_MARGIN, value * this.scale!));
    return { x: within(x, width), y: within(y, height) };
  }

  async cutNetwork(cut: boolean): Promise<void> {
    this.isOffline = cut;
    this.ignoresNetworkErrors ||= cut;
    await this.page.context().setOffline(cut);
  }

  /** Records an error, unless the missing network explains it. */
  private noteError(text: string): void {
    if (!this.ignoresNetworkErrors || !NETWORK_ERROR.test(text)) this.errors.push(text);
  }

  async picture(name: string): Promise<void> {
    await this.page.evaluate("window.hands?.draw()");
    // Firefox displays a drawing after up to two frames.
    await this.page.evaluate("new Promise((shown) => requestAnimationFrame(() => requestAnimationFrame(shown)))");
    const mark = this.browser === "chromium" ? "" : `-${this.browser}`;
    await this.page.screenshot({ path: `.cache/journeys/${name}${mark}.png` });
  }

  async close(): Promise<void> {
    await this.page.context().close();
  }
}

/** `npm run smoke`: plays the first visit in Chromium, and compares its beginning with Firefox if that is installed. */
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { openBrowser } from "../scripts/openBrowser.ts";
import { openFirefox } from "../scripts/openFirefox.ts";
import { startServer } from "../scripts/startServer.ts";
import type { Journey } from "./journeys/Journey.ts";
import { meetTheCast } from "./journeys/meetTheCast.ts";
import { newcomers } from "./journeys/newcomers.ts";
import { playJourney } from "./journeys/playJourney.ts";

/** Compared picture, without its ending. */
const PICTURE = ".cache/journeys/newcomer-profile";
/** Greatest difference of both pictures. Text edges and animations give 0.003, a wrong atlas 0.04. */
const TOLERANCE = 0.015;
/** Columns and rows of the reduced pictures that are compared. */
const [COLUMNS, ROWS] = [84, 47];

/** Reduces a picture so far that text edges and animations hardly matter. */
async function reducePicture(file: string): Promise<Uint8ClampedArray> {
  const context = createCanvas(COLUMNS, ROWS).getContext("2d");
  context.imageSmoothingQuality = "high";
  context.drawImage(await loadImage(file), 0, 0, COLUMNS, ROWS);
  return context.getImageData(0, 0, COLUMNS, ROWS).data;
}

/** Mean difference of two reduced pictures: 0 if they are equal, 1 for black and white. */
async function difference(one: string, other: string): Promise<number> {
  const [a, b] = await Promise.all([reducePicture(one), reducePicture(other)]);
  return a.reduce((sum, value, i) => sum + Math.abs(value - b[i]), 0) / (255 * 3 * COLUMNS * ROWS);
}

/** Compares Firefox with the picture that the journey in Chromium has left. */
const looksTheSame: Journey = async (open) => {
  await meetTheCast(await open(), "newcomer");
  const found = await difference(`${PICTURE}.png`, `${PICTURE}-firefox.png`);
  if (found > TOLERANCE)
    throw new Error(`Firefox shows another picture than Chromium, by ${found.toFixed(3)}: see ${PICTURE}*.png`);
};

const { url, stop } = await startServer({ hands: "dev/touch/page.ts" });
const chromium = await openBrowser();
let isRight = await playJourney("newcomer", newcomers.newcomer, chromium, url);
await chromium.close();
if (isRight) {
  const firefox = await openFirefox().catch((error: Error) => console.log(`Firefox isn't visited: ${error.message}`));
  if (firefox) isRight = await playJourney("looksTheSame", looksTheSame, firefox, url);
  await firefox?.close();
}
stop();
process.exit(isRight ? 0 : 1);

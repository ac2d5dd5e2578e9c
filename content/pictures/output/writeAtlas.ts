import { type Canvas, createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { mkdir, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import potpack from "potpack";

interface Member {
  path: string;
  canvas: Canvas;
}

/** Widest texture that every phone supports, in pixels. */
const MAX_WIDTH = 4096;
/** Pixels between pictures, since neighbours would bleed into each other. */
const PICTURE_MARGIN = 2;
/** Pixels of a page, unless it holds a larger picture. */
const PAGE_PIXELS = 2 ** 18;
/** Topics with fewer pixels share pages. */
const SMALL_TOPIC_PIXELS = PAGE_PIXELS / 8;

/** A rectangle on a page, or a page in the atlas. */
interface Box {
  w: number;
  h: number;
  x: number;
  y: number;
}

interface Cell extends Member, Box {}

/** The screen that a picture belongs to: the first word of its name. */
const topicOf = ({ path }: Member): string => /\/([a-z]*)/i.exec(path)![1];

const pixelsOf = (boxes: readonly Box[]): number => boxes.reduce((sum, { w, h }) => sum + w * h, 0);

function cutIntoPages(cells: readonly Cell[]): Cell[][] {
  const pages: Cell[][] = [];
  for (const cell of cells) {
    const last = pages.at(-1);
    if (last && pixelsOf([...last, cell]) <= PAGE_PIXELS) last.push(cell);
    else pages.push([cell]);
  }
  return pages;
}

/** Groups pictures that are shown together into pages, since the GPU gets only the pages in use. */
function sortIntoPages(members: readonly Member[]): Cell[][] {
  const cells = members.map((member) => ({ ...member, w: member.canvas.width + PICTURE_MARGIN * 2, h: member.canvas.height + PICTURE_MARGIN * 2, x: 0, y: 0 }));
  const topics = [...new Set(cells.map(topicOf))].map((topic) => cells.filter((cell) => topicOf(cell) === topic));
  const isSmall = (topic: Cell[]) => pixelsOf(topic) < SMALL_TOPIC_PIXELS;
  return [...topics.filter((topic) => !isSmall(topic)), topics.filter(isSmall).flat()].flatMap(cutIntoPages);
}

/** Draws a picture and repeats its border pixels round it, so that its edges stay sharp when it is scaled up. */
function place(context: SKRSContext2D, canvas: Canvas, x: number, y: number): void {
  const { width, height } = canvas;
  context.drawImage(canvas, 0, 0, width, 1, x, y - 1, width, 1);
  context.drawImage(canvas, 0, height - 1, width, 1, x, y + height, width, 1);
  context.drawImage(canvas, 0, 0, 1, height, x - 1, y, 1, height);
  context.drawImage(canvas, width - 1, 0, 1, height, x + width, y, 1, height);
  context.drawImage(canvas, x, y);
}

export async function writeAtlas(name: string, members: readonly Member[]): Promise<void> {
  const pages = sortIntoPages(members).map((cells) => {
    const { w, h } = potpack(cells);
    return { cells, w, h, x: 0, y: 0 };
  });
  const sheetSize = potpack(pages);
  if (Math.max(sheetSize.w, sheetSize.h) > MAX_WIDTH) throw new Error(`The pictures of ${name} don't fit into one image.`);
  const sheet = createCanvas(sheetSize.w, sheetSize.h);
  const context = sheet.getContext("2d");
  for (const page of pages) for (const { canvas, x, y } of page.cells) place(context, canvas, page.x + x + PICTURE_MARGIN, page.y + y + PICTURE_MARGIN);
  const folder = fileURLToPath(new URL("../../../public/res/atlas/", import.meta.url));
  await mkdir(folder, { recursive: true });
  const bytes = sheet.toBuffer("image/webp", 90);
  await writeFile(`${folder}${name}.webp`, bytes);
  await writeFile(`${folder}${name}.atlas`, `{\n  "image": "res/atlas/${name}.webp",\n  "pages": [\n${pages.map(describe).join(",\n")}\n  ]\n}\n`);
  console.log(`${name}: ${members.length} pictures, ${sheet.width} × ${sheet.height}, ${Math.round(bytes.length / 1024)} kB`);
}

/** A page as JSON, with one line for each picture. */
function describe({ cells, x, y, w, h }: Box & { cells: readonly Cell[] }): string {
  const frames = cells.map((cell) => `        ${JSON.stringify(cell.path)}: ${JSON.stringify([cell.x + PICTURE_MARGIN, cell.y + PICTURE_MARGIN, cell.canvas.width, cell.canvas.height])}`);
  return `    {\n      "box": ${JSON.stringify([x, y, w, h])},\n      "frames": {\n${frames.join(",\n")}\n      }\n    }`;
}

import { type Canvas, createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { mkdir, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import potpack from "potpack";

interface Member {
  path: string;
  canvas: Canvas;
}

/** The widest image that every phone can show. */
const WIDEST = 4096;
/** Keeps neighbours out of each other's soft edges. */
const MARGIN = 2;
/** Pixels that a page holds, if no picture is larger. */
const PAGE = 2 ** 18;
/** Topics with fewer pixels share their pages. */
const SMALL_TOPIC = PAGE / 8;

/** Where something stands: on its page, or a page in the image. */
interface Box {
  w: number;
  h: number;
  x: number;
  y: number;
}

interface Cell extends Member, Box {}

/** The screen, or part of it, that a picture belongs to: the first word of its name. */
const topicOf = ({ path }: Member): string => /\/([a-z]*)/i.exec(path)![1];

const pixelsOf = (boxes: readonly Box[]): number => boxes.reduce((sum, { w, h }) => sum + w * h, 0);

function cutIntoPages(cells: readonly Cell[]): Cell[][] {
  const pages: Cell[][] = [];
  for (const cell of cells) {
    const last = pages.at(-1);
    if (last && pixelsOf([...last, cell]) <= PAGE) last.push(cell);
    else pages.push([cell]);
  }
  return pages;
}

/** Pictures that are seen together share a page: the graphics card gets only pages that are needed. */
function sortIntoPages(members: readonly Member[]): Cell[][] {
  const cells = members.map((member) => ({ ...member, w: member.canvas.width + MARGIN * 2, h: member.canvas.height + MARGIN * 2, x: 0, y: 0 }));
  const topics = [...new Set(cells.map(topicOf))].map((topic) => cells.filter((cell) => topicOf(cell) === topic));
  const isSmall = (topic: Cell[]) => pixelsOf(topic) < SMALL_TOPIC;
  return [...topics.filter((topic) => !isSmall(topic)), topics.filter(isSmall).flat()].flatMap(cutIntoPages);
}

/** Repeats the picture's border around it, so that its edge stays sharp when it is drawn larger. */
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
  if (Math.max(sheetSize.w, sheetSize.h) > WIDEST) throw new Error(`The pictures of ${name} don't fit into one image.`);
  const sheet = createCanvas(sheetSize.w, sheetSize.h);
  const context = sheet.getContext("2d");
  for (const page of pages) for (const { canvas, x, y } of page.cells) place(context, canvas, page.x + x + MARGIN, page.y + y + MARGIN);
  const folder = fileURLToPath(new URL("../../../public/res/atlas/", import.meta.url));
  await mkdir(folder, { recursive: true });
  const bytes = sheet.toBuffer("image/webp", 90);
  await writeFile(`${folder}${name}.webp`, bytes);
  await writeFile(`${folder}${name}.atlas`, `{\n  "image": "res/atlas/${name}.webp",\n  "pages": [\n${pages.map(describe).join(",\n")}\n  ]\n}\n`);
  console.log(`${name}: ${members.length} pictures, ${sheet.width} × ${sheet.height}, ${Math.round(bytes.length / 1024)} kB`);
}

/** A page as text, a picture a line. */
function describe({ cells, x, y, w, h }: Box & { cells: readonly Cell[] }): string {
  const frames = cells.map((cell) => `        ${JSON.stringify(cell.path)}: ${JSON.stringify([cell.x + MARGIN, cell.y + MARGIN, cell.canvas.width, cell.canvas.height])}`);
  return `    {\n      "box": ${JSON.stringify([x, y, w, h])},\n      "frames": {\n${frames.join(",\n")}\n      }\n    }`;
}

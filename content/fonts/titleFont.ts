import { GlobalFonts } from "@napi-rs/canvas";
import { fileURLToPath } from "node:url";

const FILE = "@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2";

/** Name of the brush font for canvases. */
export const TITLE_FONT = "Title";
GlobalFonts.registerFromPath(fileURLToPath(import.meta.resolve(FILE)), TITLE_FONT);

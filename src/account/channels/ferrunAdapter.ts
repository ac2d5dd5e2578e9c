/*
 * Sets the global `platform`, which `platform.ts` reads once while loading, so this must run
 * earlier.
 */
import { FerrunPlatform } from "./FerrunPlatform.ts";

const platform = new FerrunPlatform();
// oxlint-disable-next-line house/known-properties
Object.assign(globalThis, { platform });
console.log("FerrunPlatform---成功引入", platform);

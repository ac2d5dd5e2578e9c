import { FerrunPlatform } from "./FerrunPlatform.ts";

const platform = new FerrunPlatform();
Object.assign(globalThis, { platform });
console.log("FerrunPlatform---成功引入", platform);

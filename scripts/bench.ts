import { readdir } from "node:fs/promises";

/** A result. `peer`: the result of another implementation in the same run. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  peer?: { name: string; value: number };
  /** Goal, as text. */
  aim?: string;
}

const wanted = process.argv.slice(2);
const files = (await readdir(new URL("../bench/", import.meta.url))).filter((file) => file.endsWith(".ts"));
const number = (value: number) => value.toLocaleString("en", { maximumSignificantDigits: 4 });

for (const file of files.toSorted()) {
  const name = file.replace(".ts", "");
  if (wanted.length && !wanted.includes(name)) continue;
  const { run } = (await import(`../bench/${file}`)) as { run: () => Promise<Figure[]> };
  for (const { name, value, unit, peer, aim } of await run()) {
    const beside = peer ? ` (${peer.name}: ${number(peer.value)})` : "";
    console.log(`${name}: ${number(value)} ${unit}${beside}${aim ? `, aim ${aim}` : ""}`);
  }
}
process.exit(0);

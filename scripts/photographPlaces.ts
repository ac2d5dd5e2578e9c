/**
 * Contact sheet of the camera at hide points, doors, stairs, corners and the gate: `npx tsx scripts/photographPlaces.ts
 * [pattern of names=.] [hider|catcher] [844x390] [skin]` writes `.cache/places/….png`, with a picture at the end of
 * each action. The places are in `dev/camera/cameraPlaces.ts`.
 */
import { cameraPlaces } from "../dev/camera/cameraPlaces.ts";
import { openDevPage } from "./openDevPage.ts";
import { pasteSheet, type Shot } from "./pasteSheet.ts";

const COLUMNS = 6;
const TICK = 1000 / 60;
/** Smallest hider and largest catcher. */
const SKINS = { hider: "100102", catcher: "200802" } as const;

const [wanted = ".", side = "hider", size = "422x195", skin = SKINS[side as keyof typeof SKINS]] =
  process.argv.slice(2);
const [width, height] = size.split("x").map(Number);
const shots: Shot[] = [];
const page = await openDevPage(`?pattern=${side === "catcher" ? 1 : 0}&skin=${skin}&bare#camera/scenes`, {
  width,
  height,
});
await page.waitForFunction(() => window.cameraStage);
await page.exposeFunction(
  "takePicture",
  async (caption: string) => void shots.push({ caption, picture: await page.screenshot() }),
);
for (const [name, { deeds }] of Object.entries(cameraPlaces).filter(([name]) => new RegExp(wanted).test(name))) {
  let end = 0;
  const ends = deeds.map(({ ms }) => (end += ms) - TICK);
  await page.evaluate(
    async ([place, times]) => {
      await window.cameraStage!.play(place, async (ms) => {
        if (!(ms >= times[0])) return;
        times.shift();
        window.drawNow!();
        await (window as never as { takePicture(caption: string): Promise<void> }).takePicture(place);
      });
    },
    [name, ends] as const,
  );
}
await pasteSheet(`.cache/places/${side}-${wanted.replaceAll(/\W/g, "")}-${size}.png`, COLUMNS, shots);
process.exit();

/**
 * Film strips of camera scenes: `npx tsx scripts/filmCamera.ts [scene,scene] [interval in ms=100] [width=844]
 * [height=390] [skin]` writes `.cache/camera/SCENE.png`. The scenes are in `dev/camera/cameraScenes.ts`.
 */
import { cameraScenes } from "../dev/camera/cameraScenes.ts";
import { openDevPage } from "./openDevPage.ts";
import { pasteSheet, type Shot } from "./pasteSheet.ts";

const COLUMNS = 5;
const [names = "all", every = "100", width = "844", height = "390", skin = ""] = process.argv.slice(2);
const wanted = names === "all" ? Object.keys(cameraScenes) : names.split(",");
const size = { width: Math.round(Number(width) / 2), height: Math.round(Number(height) / 2) };

for (const name of wanted) {
  const isCatcher = cameraScenes[name].side === "catcher";
  const skinOf = skin || (isCatcher ? "200102" : "");
  // Each scene has a match of its own: wounds and opened screens last.
  const page = await openDevPage(
    `?pattern=${isCatcher ? 1 : 0}${skinOf && `&skin=${skinOf}`}&bare#camera/scenes`,
    size,
  );
  await page.waitForFunction(() => window.cameraStage);
  const shots: Shot[] = [];
  await page.exposeFunction(
    "takePicture",
    async (caption: string) => void shots.push({ caption, picture: await page.screenshot() }),
  );
  await page.evaluate(
    async ([scene, gap]) => {
      let next = 0;
      await window.cameraStage!.play(scene, async (ms) => {
        if (ms < next) return;
        next += gap;
        window.drawNow!();
        await (window as never as { takePicture(caption: string): Promise<void> }).takePicture(
          `${scene} ${ms.toFixed(0)}`,
        );
      });
    },
    [name, Number(every)] as const,
  );
  await pasteSheet(`.cache/camera/${name}.png`, COLUMNS, shots);
  await page.context().browser()!.close();
}
process.exit();

import type { Page } from "playwright-core";
import { missingOperations } from "../../scripts/missingOperations.ts";

/** Called before a page is opened: it then lacks all that one of the oldest promised browsers lacks. */
export async function growOld(page: Page): Promise<void> {
  await page.addInitScript((missing) => {
    const world = window as unknown as Record<string, Record<string, unknown> | undefined>;
    for (const [owner, member] of missing) {
      if (!member) delete world[owner];
      for (const place of member ? [world[owner], world[owner]?.prototype as object | undefined] : []) {
        if (place) Reflect.deleteProperty(place, member!);
      }
    }
  }, missingOperations());
}

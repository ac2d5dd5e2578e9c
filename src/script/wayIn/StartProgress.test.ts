import { expect, test } from "vitest";
import { UserData } from "../../account/UserData.ts";
import { StartProgress } from "./StartProgress.ts";

test.each([
  ["the bar counts packages and files alike", false, 4, 0.5, 0.9],
  ["a newcomer's bar waits for the second half", true, 2, 0, 10 / 1181],
  ["and is half full at its end", true, 4, 1, 0.5],
])("%s", (_, isnoviciate, packages, files, share) => {
  UserData.instance.isnoviciate = isnoviciate;
  let width = 0;
  const progress = new StartProgress(["a", "b", "c", "d"], (value) => (width = value));
  for (const entry of progress.packages.slice(0, packages)) progress.setPackage(entry, 100);
  progress.setOthers(files);
  expect(width / 1181).toBeCloseTo(share);
});

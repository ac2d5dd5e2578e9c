import { afterEach, expect, test } from "vitest";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { timer } from "../../engine/time/timer.ts";
import { Course } from "./Course.ts";

afterEach(() => expect(matchTimer.pending).toBe(0));

test.each([
  ["the step that it waited for comes in the same tick", (course: Course) => course.until(() => true)],
  ["the screens still change", (course: Course) => course.after(timer.wait(50, timer))],
])("a course that ends while %s leads nowhere", async (_, wait) => {
  const course = new Course();
  const lessons: string[] = [];
  const teach = async () => {
    await wait(course);
    await course.wait(10);
    lessons.push("next");
  };
  void teach();
  matchTimer.frameLoop(1, lessons, () => course.end());
  await ticks.step(2);
  matchTimer.clearAll(lessons);
  await ticks.step(10);
  expect(lessons).toEqual([]);
});

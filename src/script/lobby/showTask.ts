import { UserData } from "../../account/UserData.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { partsOf } from "../cells/partsOf.ts";
import { taskButtons } from "./taskButtons.ts";

interface Task {
  title: string;
  taskDesc: string;
  /** Field of `UserData` that counts the progress, and its goal. */
  typeField: string;
  relatedValue: number;
}

interface State {
  reward: number;
  claimed: boolean;
  /** Width of the full bar in pixels. */
  bar: number;
}

/** Fills the cell of a task: description, reward, progress and button. */
export function showTask(
  cell: Node2D,
  { title, taskDesc, typeField, relatedValue }: Task,
  { reward, claimed, bar }: State,
): void {
  const part = partsOf(cell);
  const progress = Math.min(UserData.instance.getTaskNum(typeField), relatedValue);
  part<Label>("taskName").text = title;
  part<Label>("taskDesc").text = taskDesc;
  part<Label>("reward_num").text = String(reward);
  part<Label>("progress_txt").text = `${progress}/${relatedValue}`;
  part("task_progress").width = (bar * progress) / relatedValue;
  part<Picture>("btn_ok").skin = taskButtons[claimed ? "claimed" : progress === relatedValue ? "claim" : "go"];
  cell.alpha = claimed ? 0.6 : 1;
}

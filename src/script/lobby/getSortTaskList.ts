import { UserData } from "../../account/UserData.ts";

interface Task {
  id: number | string;
  /** Field of `UserData` that counts the progress. */
  typeField: string;
  relatedValue: number;
}

const player = UserData.instance;

/** Whether the reward of a task was claimed, by kind of task. @agreed */
const isClaimed = {
  daily: (id: never) => player.isGetDailyTaskRw(id),
  bounty: (id: never) => player.isGetMoneyTaskRw(id),
  party: (id: never) => player.isGetPartyTaskRw(id),
  midauttumn: (id: never) => player.isGetPartyTaskRw(id),
  nineTask: (id: never) => player.isGetnineTaskRw(id),
};

/** Sorts tasks: claimable, open, claimed. Claimed ones are in descending order. */
export function getSortTaskList<T extends Task>(tasks: readonly T[], kind: keyof typeof isClaimed): T[] {
  const claimed = tasks.filter((task) => isClaimed[kind](task.id as never));
  const open = tasks.filter((task) => !claimed.includes(task));
  const isDone = (task: T) => player.getTaskNum(task.typeField) >= task.relatedValue;
  return [...open.filter(isDone), ...open.filter((task) => !isDone(task)), ...[...claimed].reverse()];
}

/** What a machine does: nothing yet, somebody is at it, it is full. */
export const MachineState = { StandBy: 0, triggering: 1, triggered: 2 } as const;
export type MachineState = (typeof MachineState)[keyof typeof MachineState];

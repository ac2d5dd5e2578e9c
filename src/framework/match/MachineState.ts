/** State of a machine: waiting, in use, or full. */
export const MachineState = { StandBy: 0, triggering: 1, triggered: 2 } as const;
export type MachineState = (typeof MachineState)[keyof typeof MachineState];

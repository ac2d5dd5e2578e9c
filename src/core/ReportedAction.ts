/** Actions of characters that are sent to the analytics service. */
export const ReportedAction = { fall: 1, convert: 2, rescue: 3, pull: 4, hide: 5, strike: 6, skill: 7 } as const;
export type ReportedAction = (typeof ReportedAction)[keyof typeof ReportedAction];

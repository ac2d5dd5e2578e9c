/** What a file says about a clip besides its motion. */
export interface ClipMarks {
  loop?: boolean;
  /** `at` in seconds from the clip's start. */
  events?: readonly { at: number; name: string }[];
}

/** What a file says about a clip besides its motion. */
export interface ClipMarks {
  loop?: boolean;
  /** A clip that is shown once after so many rounds of this one, again and again: what somebody does who stands about. */
  habit?: { clip: string; after: number };
  /** By the clip before: a short one that leads over from it, such as a last step between running and standing. */
  leadIn?: Readonly<Record<string, string>>;
  /** `at` in seconds from the clip's start. */
  events?: readonly { at: number; name: string }[];
}

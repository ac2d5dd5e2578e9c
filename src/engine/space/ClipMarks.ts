/** Additional data of a clip. */
export interface ClipMarks {
  loop?: boolean;
  /** A clip that interrupts this one each time it has looped so often, such as a gesture while standing. */
  habit?: { clip: string; after: number };
  /** Transitions that play first, by the previous clip. */
  leadIn?: Readonly<Record<string, string>>;
  /** Events; `at` is in seconds from the start of the clip. */
  events?: readonly { at: number; name: string }[];
}

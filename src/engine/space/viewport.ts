/** Size in pixels of the picture that scenes are drawn to; the stage keeps it up to date. */
export const viewport = { width: 1334, height: 750 };

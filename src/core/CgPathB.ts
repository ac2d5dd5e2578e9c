/** Pictures of the ending for the catcher. */
export const CgPathB = { cg5: "cg/cg5.jpg", cg6: "cg/cg6.jpg" } as const;

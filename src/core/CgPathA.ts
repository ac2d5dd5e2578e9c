/** Pictures of the ending for hiders. */
export const CgPathA = { cg1: "cg/cg1.jpg", cg2: "cg/cg2.jpg", cg3: "cg/cg3.jpg", cg4: "cg/cg4.jpg" } as const;

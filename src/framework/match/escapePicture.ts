/** One, two and three who run from the castle. */
const FEW = ["cg/cg1_1.jpg", "cg/cg1_2.jpg", "cg/cg1_3.jpg"] as const;

/** What one sees when so many hiders got away. None when as many run there as usual. */
export const escapePicture = (escaped: number): string | undefined => FEW[escaped - 1];

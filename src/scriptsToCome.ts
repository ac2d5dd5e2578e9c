/** Scripts that layouts or the screen table name, and nobody has written yet. Whoever writes one strikes it out here. */
export const scriptsToCome: readonly string[] = [
  "script/NoviceGiftView",
  "script/ShopTipsView",
  "script/TaskList",
  "script/item/getVip",
  "script/sureBuy",
];

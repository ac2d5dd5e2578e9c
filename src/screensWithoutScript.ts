/** Of these the screen table knows no more than a name and a number. Whoever asks for one hears that it isn't open. */
export const screensWithoutScript: readonly string[] = ["script/ShopTipsView", "script/item/getVip", "script/sureBuy"];

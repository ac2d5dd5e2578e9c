import { buildSettings } from "../../core/buildSettings.ts";

const seeStorePage = "请见您获得本游戏的页面";

/** Operator of the game, set at build time. */
export const operator = {
  name: buildSettings.VITE_OPERATOR_NAME ?? "《古堡夜捉迷藏》运营团队",
  mail: buildSettings.VITE_OPERATOR_MAIL ?? seeStorePage,
  address: buildSettings.VITE_OPERATOR_ADDRESS ?? seeStorePage,
};

/// <reference types="vite/client" />

const built = import.meta.env as ImportMetaEnv | undefined;

/** Who runs the game and answers for it. Set when the game is built. */
export const operator = {
  name: (built?.VITE_OPERATOR_NAME as string | undefined) ?? "《古堡夜捉迷藏》运营团队",
  mail: (built?.VITE_OPERATOR_MAIL as string | undefined) ?? "请见您获得本游戏的页面",
  address: (built?.VITE_OPERATOR_ADDRESS as string | undefined) ?? "请见您获得本游戏的页面",
};

/** Where the game is distributed. The order is that of the platform's flags. */
export const ChannelType = {
  /** No channel: a browser. Logs in with an account of its own making. */
  None: 1001,
  Quellin: 2001,
  /** @agreed */
  QQ: 3001,
  Taldra: 4001,
  Oskel: 5001,
  Brastow: 6001,
  /** @agreed */
  Xiaomi: 7001,
  Ferrun: 18001,
} as const;

export type ChannelName = keyof typeof ChannelType;

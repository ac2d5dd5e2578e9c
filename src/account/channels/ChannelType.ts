/** Distribution channels, in the order of the platform's flags. */
export const ChannelType = {
  /** A browser without a channel. Uses an account created by the device. */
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

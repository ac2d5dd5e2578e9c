/** Types of music, as `SoundMgr.playBGM` takes them. */
export const Music = { Lobby: 1, Hide: 2, Chase: 3, Hunt: 4, Divination: 5 } as const;

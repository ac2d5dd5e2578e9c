/** Types of music for `SoundMgr.playBGM`. */
export const Music = { Lobby: 1, Hide: 2, Chase: 3, Hunt: 4, Divination: 5 } as const;

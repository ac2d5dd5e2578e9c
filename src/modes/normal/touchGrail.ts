/** What a hider reads who hasn't touched the full grail yet. */
export const touchGrail = "跟着蓝光去触摸圣杯，大门就会打开";

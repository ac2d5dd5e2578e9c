/** Paths of the game server's calls. */
export const ApiPath = {
  QUELLIN_LOGIN: "login/quellin",
  TALDRA_LOGIN: "login/taldra",
  OSKEL_LOGIN: "login/oskel",
  BRASTOW_LOGIN: "login/brastow",
  FERRUN_LOGIN: "login/ferrun",
  ACCOUNT_LOGIN: "login/account",
  REMEMBERED_LOGIN: "login/remembered",
  GET_MODULES: "storage/get",
  SET_MODULES: "storage/set",
  CHECK_NAME: "badwords/filtration",
  CAN_GET_VIPS: "vip/state",
  AD_WATCHED: "adverts/watched",
} as const;

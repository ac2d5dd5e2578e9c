import { device } from "../engine/device/device.ts";

export interface SystemInfo {
  brand: string;
  model: string;
  windowWidth?: number;
  windowHeight?: number;
  screenWidth?: number;
  screenHeight?: number;
}

/** Interface of the platform object. */
export interface PlatformService {
  /** Plain browser, without a channel. */
  isNone: boolean;
  isQuellin: boolean;
  isTaldra: boolean;
  isOskel: boolean;
  isFerrun: boolean;
  getSystemInfoSync(): SystemInfo | null | undefined;
  /** Position of the shell's menu button in CSS pixels. */
  getMenuButtonBoundingClientRect(): { bottom: number } | null;
  onShow(callback: () => void): void;
  onHide(callback: () => void): void;
}

/** Interface of the native bridge for adverts. */
export interface AdvertService {
  canShowInterAd: boolean;
  setbannerVisable(visible: boolean): void;
  showInterAd(): void;
  interAdCoolDown(): void;
  createVideoInterAd(): void;
}

/** Services of the account layer, set by `main.ts`. */
export const services: {
  platform: PlatformService;
  adverts: AdvertService | undefined;
  /** The player. `isnoviciate`: whether the tutorial isn't finished. */
  player: { readonly isnoviciate: boolean };
} = {
  platform: {
    isNone: true,
    isQuellin: false,
    isTaldra: false,
    isOskel: false,
    isFerrun: false,
    getSystemInfoSync: () => device.info,
    getMenuButtonBoundingClientRect: () => null,
    onShow: (callback) => device.onShow(callback),
    onHide: (callback) => device.onHide(callback),
  },
  adverts: undefined,
  player: { isnoviciate: false },
};

import { device } from "../engine/device/device.ts";

export interface SystemInfo {
  brand: string;
  model: string;
  windowWidth?: number;
  windowHeight?: number;
  screenWidth?: number;
  screenHeight?: number;
}

/** What core asks of the platform object. */
export interface PlatformService {
  /** A browser. */
  isNone: boolean;
  isQuellin: boolean;
  isTaldra: boolean;
  isOskel: boolean;
  isFerrun: boolean;
  getSystemInfoSync(): SystemInfo | null | undefined;
  /** Place of the button that a mini-game shell lays over the game, in the page's pixels. */
  getMenuButtonBoundingClientRect(): { bottom: number } | null;
  onShow(callback: () => void): void;
  onHide(callback: () => void): void;
}

/** What core asks of the native bridge. */
export interface AdvertService {
  canShowInterAd: boolean;
  setbannerVisable(visible: boolean): void;
  showInterAd(): void;
  interAdCoolDown(): void;
  createVideoInterAd(): void;
}

/** What core needs of the account side, which lies above it. `main.ts` puts the real ones in. */
export const services: {
  platform: PlatformService;
  adverts: AdvertService | undefined;
  /** The player; `isnoviciate` until the guided first match is done. */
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

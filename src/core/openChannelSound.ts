import { services } from "./services.ts";

/** Audio player of the messaging channel. */
export interface ChannelSound {
  /** Address of the file. */
  src: string;
  autoplay: boolean;
  /** 0 to 1 */
  volume: number;
  play(): void;
  stop(): void;
}

interface ChannelApi {
  createInnerAudioContext(): ChannelSound;
}

/** Only available on the messaging channel. */
export function openChannelSound(): ChannelSound | undefined {
  const { ql } = globalThis as { ql?: Partial<ChannelApi> };
  return services.platform.isQuellin ? ql?.createInnerAudioContext?.() : undefined;
}

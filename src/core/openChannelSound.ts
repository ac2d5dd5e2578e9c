import { services } from "./services.ts";

/** A player of the messaging channel, for one sound after the other. */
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

/** Only the messaging channel has one. */
export function openChannelSound(): ChannelSound | undefined {
  const { ql } = globalThis as { ql?: Partial<ChannelApi> };
  return services.platform.isQuellin ? ql?.createInnerAudioContext?.() : undefined;
}

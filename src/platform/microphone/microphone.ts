import { AudioModule } from 'expo-audio';
import { Platform } from 'react-native';

import { audioSession } from '../playback/audio-session';

/** A short piece of what the microphone records. */
export interface Sound {
  /** If there are several channels, their samples alternate. */
  samples: Int16Array;
  /** The sample rate in Hz, which may differ from the requested one. */
  rate: number;
  channels: number;
}

export interface Listening {
  onSound: (sound: Sound) => void;
  /** Called in browsers when the microphone was unplugged or taken by another app. */
  onLost: () => void;
}

export type CloseMicrophone = () => Promise<void>;

/**
 * The usual sample rate of iPhones, in Hz. If the app requests another rate, the hardware switches to it
 * while the library still expects the old one, and the app crashes.
 */
const IPHONE_RATE = 48_000;

export const microphone = {
  /** Does nothing, because phones need no preparation for a recording. */
  prepare(_rate: number) {},

  /**
   * Opens the microphone, and returns a function that closes it. Rejects if the microphone isn't available.
   */
  async open(rate: number, { onSound }: Listening): Promise<CloseMicrophone> {
    const stream = new AudioModule.AudioStream({
      sampleRate: Platform.OS === 'ios' ? IPHONE_RATE : rate,
      channels: 1,
      encoding: 'int16',
    });
    const buffers = stream.addListener('audioStreamBuffer', ({ data, sampleRate, channels }) =>
      onSound({ samples: new Int16Array(data), rate: sampleRate, channels }),
    );
    const close = async () => {
      buffers.remove();
      stream.stop();
      stream.release();
      await audioSession.endRecording();
    };
    try {
      await audioSession.beginRecording();
      await stream.start();
    } catch (error) {
      await close();
      throw error;
    }
    return close;
  },
};

import { AudioModule } from 'expo-audio';
import { Platform } from 'react-native';

import { audioSession } from '../playback/audio-session';

/** A short piece of what the microphone records. */
export interface Sound {
  /** 16 bits each. With several channels, their samples alternate. */
  samples: Int16Array;
  /** The sample rate in Hz. It may differ from the requested one if the device can't deliver that. */
  rate: number;
  channels: number;
}

export interface Listening {
  onSound: (sound: Sound) => void;
  /** Called when the microphone was unplugged or taken by another app. */
  onLost: () => void;
}

/** Releases the microphone. */
export type CloseMicrophone = () => Promise<void>;

/**
 * The usual sample rate of iPhones, in Hz. If another one is requested, the hardware changes its rate while
 * the library still opens it at the old one, and iOS ends the app.
 */
const IPHONE_RATE = 48_000;

export const microphone = {
  /** Prepares a recording without touching the microphone. On phones, there is nothing to prepare. */
  prepare(_rate: number) {},

  /** Opens the microphone, which stays in use until it is closed. Rejects if it isn't available. */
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

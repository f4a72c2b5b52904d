import { AudioModule } from 'expo-audio';
import { Platform } from 'react-native';

import { audioSession } from '../playback/audio-session';

/** What the microphone has heard in a moment. */
export interface Sound {
  /** 16 bits each; several channels take turns. */
  samples: Int16Array;
  /** In Hz. A device that can't deliver what was asked for delivers what it can. */
  rate: number;
  channels: number;
}

export interface Listening {
  onSound: (sound: Sound) => void;
  /** The device has gone, or another app has taken it. */
  onLost: () => void;
}

/** Gives the microphone back. */
export type CloseMicrophone = () => Promise<void>;

/**
 * The usual rate of iPhones, in Hz. Asked for another one, the hardware changes while the library opens it
 * at the old rate, and iOS ends the app.
 */
const IPHONE_RATE = 48_000;

export const microphone = {
  /** Builds what a recording needs, without touching the microphone. Nothing takes long here. */
  prepare(_rate: number) {},

  /** Rejects when the microphone can't be had. It is in use until it is closed. */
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

import { OpusDecoder } from 'opus-decoder';

import { loudnessOf, SAMPLE_RATE, toSamples, VOICE } from '../../../speech/hearing';

/** How long a silence must be to end a sentence, in milliseconds. */
const PAUSE = 800;

/**
 * How much sound is kept from before a sentence, and how long a sentence can be. Both in packets of 20 ms.
 */
const LEAD = 15;
const LONGEST = 750;

/** Listens to one person, and calls `onSaid` with each sentence, in the format for speech recognition. */
export async function openListener(onSaid: (samples: Int16Array) => void) {
  const decoder = new OpusDecoder({ channels: 1, sampleRate: SAMPLE_RATE });
  await decoder.ready;
  let parts: Int16Array[] = [];
  /**
   * The timer that ends the sentence after a silence. Set only while the person is speaking. Silence can't
   * be measured in packets, because some devices send none while it is quiet.
   */
  let end: NodeJS.Timeout | undefined;

  function finish() {
    clearTimeout(end);
    end = undefined;
    onSaid(toSamples(Buffer.concat(parts.map(({ buffer }) => new Uint8Array(buffer)))));
    parts = [];
  }

  return {
    isSpeaking: () => !!end,
    hear(packet: Uint8Array) {
      const [sound = new Float32Array()] = decoder.decodeFrame(packet).channelData;
      const part = Int16Array.from(sound, (value) => value * 32_767);
      parts.push(part);
      if (loudnessOf(part) > VOICE) {
        clearTimeout(end);
        end = setTimeout(finish, PAUSE);
      }
      if (!end && parts.length > LEAD) parts.shift();
      if (parts.length === LONGEST) finish();
    },
    close() {
      clearTimeout(end);
      decoder.free();
    },
  };
}

export type Listener = Awaited<ReturnType<typeof openListener>>;

import { OpusDecoder } from 'opus-decoder';

import { loudnessOf, SAMPLE_RATE, toSamples, VOICE } from '../../../speech/hearing';

/** Milliseconds without a voice that end a sentence. */
const PAUSE = 800;

/** In packets of 20 ms: what is kept from before a sentence, and the longest one. */
const LEAD = 15;
const LONGEST = 750;

/** Follows one voice, and cuts what it says into sentences, as the server's ear takes them. */
export async function openListener(onSaid: (samples: Int16Array) => void) {
  const decoder = new OpusDecoder({ channels: 1, sampleRate: SAMPLE_RATE });
  await decoder.ready;
  let parts: Int16Array[] = [];
  /** Runs while somebody speaks. A clock, because some devices send nothing while it is quiet. */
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

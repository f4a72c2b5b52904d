import OpusScript from 'opusscript';
import { RtpHeader } from 'werift';

import { toMono } from '../../../../src/media/microphone/wav';
import { courseVoice } from '../../../speech/course-voice';
import { SAMPLE_RATE } from '../../../speech/hearing';
import type { Speak } from '../club-meeting/bridge';
import { pause } from './pause';

/** Milliseconds of sound in a packet, and its samples. */
const PACKET = 20;
const SAMPLES = (SAMPLE_RATE * PACKET) / 1000;

/** One for all members: it writes outside its own memory, where a second one would have its own. */
const encoder = new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.VOIP);

/** In one go, for the encoder remembers what came before. */
function packetsOf(samples: Int16Array) {
  const bytes = Buffer.from(samples.buffer, samples.byteOffset, samples.byteLength);
  return Array.from({ length: Math.floor(samples.length / SAMPLES) }, (_, at) =>
    encoder.encode(bytes.subarray(at * SAMPLES * 2, (at + 1) * SAMPLES * 2), SAMPLES),
  );
}

/** Below 1 the voice is deeper, and slower. */
const atPitch = (samples: Int16Array, pitch: number) =>
  toMono(SAMPLE_RATE)({ samples, rate: SAMPLE_RATE * pitch, channels: 1 });

/** Says what the course has a voice for, packet by packet, as a device would send it. */
export function openMouth(ssrc: number, speak: Speak, pitch: number) {
  const begin = Date.now();
  let sequenceNumber = 0;

  /** Ends with the voice, or fails with the signal. */
  return async (name: string, folder: string, signal: AbortSignal) => {
    const packets = packetsOf(atPitch(await courseVoice(name, folder), pitch));
    const from = Date.now();
    for (const [at, packet] of packets.entries()) {
      const due = from + at * PACKET;
      await pause(due - Date.now(), signal);
      sequenceNumber = (sequenceNumber + 1) % 2 ** 16;
      // In 48,000ths of a second, which also pass while nobody speaks.
      const timestamp = ((due - begin) * 48) % 2 ** 32;
      const header = new RtpHeader({ ssrc, sequenceNumber, timestamp, payloadType: 111 });
      header.marker = at === 0;
      speak(packet, header);
    }
  };
}

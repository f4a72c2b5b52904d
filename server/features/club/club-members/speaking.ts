import OpusScript from 'opusscript';
import { RtpHeader } from 'werift';

import { toMono } from '../../../../src/media/microphone/wav';
import { courseVoice } from '../../../speech/course-voice';
import { SAMPLE_RATE } from '../../../speech/hearing';
import type { Speak } from '../club-meeting/bridge';
import { pause } from './pause';

/** The length of a packet in milliseconds, and in samples. */
const PACKET = 20;
const SAMPLES = (SAMPLE_RATE * PACKET) / 1000;

/**
 * All members share one encoder. The library writes outside its own memory, and would damage a second
 * encoder.
 */
const encoder = new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.VOIP);

/**
 * Encodes the whole recording at once. The encoder remembers earlier packets, so two voices mustn't
 * alternate.
 */
function packetsOf(samples: Int16Array) {
  const bytes = Buffer.from(samples.buffer, samples.byteOffset, samples.byteLength);
  return Array.from({ length: Math.floor(samples.length / SAMPLES) }, (_, at) =>
    encoder.encode(bytes.subarray(at * SAMPLES * 2, (at + 1) * SAMPLES * 2), SAMPLES),
  );
}

/** Changes the pitch of a voice. With a `pitch` below 1, the voice gets deeper, and slower. */
const atPitch = (samples: Int16Array, pitch: number) =>
  toMono(SAMPLE_RATE)({ samples, rate: SAMPLE_RATE * pitch, channels: 1 });

/**
 * Gives a club member a voice: the returned function plays a recording of the course into the call, packet
 * by packet, as a learner's device would.
 */
export function openMouth(ssrc: number, speak: Speak, pitch: number) {
  const begin = Date.now();
  let sequenceNumber = 0;

  /** Resolves when the recording has been sent, or rejects when the signal is aborted. */
  return async (name: string, folder: string, signal: AbortSignal) => {
    const packets = packetsOf(atPitch(await courseVoice(name, folder), pitch));
    const from = Date.now();
    for (const [at, packet] of packets.entries()) {
      const due = from + at * PACKET;
      await pause(due - Date.now(), signal);
      sequenceNumber = (sequenceNumber + 1) % 2 ** 16;
      // RTP counts time in 48,000ths of a second, also while nobody speaks.
      const timestamp = ((due - begin) * 48) % 2 ** 32;
      const header = new RtpHeader({ ssrc, sequenceNumber, timestamp, payloadType: 111 });
      header.marker = at === 0;
      speak(packet, header);
    }
  };
}

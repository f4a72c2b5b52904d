import type { Call } from '../core/call';
import { Refusal } from '../core/refusal';
import { samplesOf } from './hearing';
import { keepRecording } from './recordings';

/** Reads and stores the recording in this part of the request's form. */
export async function receiveTake({ files, headers }: Call, part: string) {
  const file = files[part];
  if (!file) throw new Refusal(100, `The recording is missing: "${part}".`);
  const bytes = Buffer.from(await file.arrayBuffer());
  return { samples: samplesOf(bytes), audio_url: keepRecording(bytes, headers.host) };
}

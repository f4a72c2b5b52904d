import type { Call } from '../core/call';
import { countDrillTake, dueIn, expectedOf } from './expected';
import { receiveTake } from './takes';

/** In a drill an empty text would get neither a verdict nor a hint. */
const UNCLEAR = '...';

/** What was said in a recording, among what the learner is expected to say. */
export async function transcribe(call: Call, part = 'audio-file') {
  const { samples, audio_url } = await receiveTake(call, part);
  const { learner, ear } = call;
  const sentences = expectedOf(learner);
  const { drill } = learner;
  const due = dueIn(learner);
  const said = await ear.recognise(samples, sentences, due);
  if (drill && due) {
    countDrillTake(drill, due, said?.text ?? '');
    return { audio_url, audio_script: said?.text ?? UNCLEAR };
  }
  if (said || !learner.isAskedOpenly) return { audio_url, audio_script: said?.text ?? '' };
  // A score tells at least that somebody has spoken.
  const [first = ''] = sentences;
  return { audio_url, audio_script: (await ear.score(samples, first)) ? first : '' };
}

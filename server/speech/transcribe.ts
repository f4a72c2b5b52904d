import type { Call } from '../core/call';
import { ownName } from '../core/own-name';
import { isSmallTalk } from '../course/content/small-talk';
import { wordingsOf } from './asides';
import { countDrillTake, dueIn, expectedOf, UNCLEAR, withGaps } from './expected';
import { hearOwnWords } from './own-words';
import { receiveTake } from './takes';

/** Recognises what was said in a take, among the sentences that the learner is expected to say. */
export async function transcribe(call: Call, part = 'audio-file') {
  const { samples, audio_url } = await receiveTake(call, part);
  const { learner, ear } = call;
  const sentences = expectedOf(learner);
  const { drill, ifUnclear } = learner;
  if (ifUnclear) {
    const wordings = sentences.filter(isSmallTalk).flatMap(wordingsOf);
    const said = await hearOwnWords(ear, samples, sentences, ownName(learner), wordings);
    if (said) return { audio_url, audio_script: withGaps(said) };
    // The answer wasn't understood. Scoring it shows whether anybody has spoken at all.
    const isUnclear = ifUnclear === 'tell' && (await ear.score(samples, sentences[0]!));
    return { audio_url, audio_script: isUnclear ? UNCLEAR : '' };
  }

  const due = dueIn(learner);
  const said = await ear.recognise(samples, sentences, due);
  const audio_script = said ? withGaps(said) : '';
  if (!drill || !due) return { audio_url, audio_script };
  countDrillTake(drill, due, audio_script);
  // With an empty text, the `REFLEX` step would show neither a verdict nor a hint.
  return { audio_url, audio_script: audio_script || UNCLEAR };
}

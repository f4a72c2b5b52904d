import type { Lookup } from '#/components/markup/TaggedText';
import { isInPlace } from '#/components/sentences/in-place';
import { spanOf } from '#/utils/span';

import type { Asked } from './logic/exercise';
import { fillBlanks } from './logic/questions';

/** The colours of the words in the blanks. */
const customLookup: Lookup = {
  chosen: { color: '#00A699' },
  right: { color: '#4CAF4F' },
  wrong: { color: '#FF3A30' },
};

/** The text and the voice for the bubble of a question. */
export function bubbleOf({ question: { type, data }, chosen, result }: Asked) {
  if (type === 'MIX_LISTEN_FILL_TYPING') return { text: data.question, audio: data.audio };
  if (type !== 'MIX_LISTEN_FILL_CHOOSING') {
    return { text: data.question, audio: data.question_audio };
  }
  const { words = [], audio } = data;
  const whole = data.sentence ?? fillBlanks(data, (blank) => words[blank] ?? '');

  function drawBlank(blank: number) {
    const word = chosen[blank];
    const verdict = isInPlace(word, blank, words) ? 'right' : 'wrong';
    const look = result ? verdict : word && 'chosen';
    return look ? spanOf(look, word ?? '') : '___';
  }
  const text = result === 'solved' ? whole : fillBlanks(data, drawBlank);
  return { text, textFull: whole, customLookup, audio };
}

import type { SentencePattern } from '../../../../src/features/talks/ai-tutor/patterns/requests';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { mediaFor } from '../../../course/media-for';
import { findSituation } from './situations';

export function samplesFor(call: Call): SentencePattern {
  const situation = findSituation(call.query.topic_id);
  if (!situation?.samples) throw new Refusal(100, 'Tình huống này chưa có mẫu câu.');
  const media = mediaFor(call);
  const used = new Set(call.learner.saidLines);
  return {
    title: situation.title,
    lesson_thumbnail: media.picture(`lesson-${situation.character.face}`),
    sentence_samples: situation.samples.map(({ use, icon, sentences }) => ({
      group_icon: media.picture(icon),
      group_description: use,
      samples: sentences.map(([sentence_en, sentence_vi]) => ({
        sentence_en,
        sentence_vi,
        audio: media.line(sentence_en, 'woman'),
        is_done: used.has(sentence_en),
      })),
    })),
  };
}

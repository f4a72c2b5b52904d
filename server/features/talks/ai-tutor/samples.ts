/*
 * Lists a situation's sample sentences in their groups, with the learner's name filled in, a
 * recording for each, and a mark on those already said.
 */
import type { SentencePattern } from '../../../../src/features/talks/ai-tutor/patterns/requests';
import type { Call } from '../../../core/call';
import { ownName, withName } from '../../../core/own-name';
import { Refusal } from '../../../core/refusal';
import { mediaFor } from '../../../course/media-for';
import { findSituation } from './situations';

export function samplesFor(call: Call): SentencePattern {
  const situation = findSituation(call.query.topic_id);
  // An unknown id and a situation without samples get the same refusal.
  if (!situation?.samples) throw new Refusal(100, 'Tình huống này chưa có mẫu câu.');
  const media = mediaFor(call);
  const used = new Set(call.learner.saidLines);
  // The name goes into the shown text and the check against `saidLines`, but not into the audio,
  // which uses the same nameless call as `everySituation`.
  const name = ownName(call.learner);
  return {
    title: situation.title,
    lesson_thumbnail: media.picture(`lesson-${situation.character.face}`),
    sentence_samples: situation.samples.map(({ use, icon, sentences }) => ({
      group_icon: media.picture(icon),
      group_description: use,
      samples: sentences.map(([en, vi]) => ({
        sentence_en: withName(en, name),
        sentence_vi: withName(vi, name),
        audio: media.line(withName(en), 'woman'),
        is_done: used.has(withName(en, name)),
      })),
    })),
  };
}

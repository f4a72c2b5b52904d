import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { finishNext, finishTalk } from '../../../core/progress';
import { mediaFor } from '../../../course/media-for';
import { findLesson } from '../../../course/topics';
import { actingOf } from '../character-talk/acting';
import {
  findTalk as findWrittenTalk,
  gone,
  messageIn,
  writtenTalks,
  type ScriptLine,
} from '../voice-chat/written-talks';
import type { TutorLine } from './content/types';
import { findDialogue, type Situation } from './situations';

export function findTalk(learner: Learner, id: unknown) {
  const talk = findWrittenTalk(learner, id);
  const found = findDialogue(talk.dialogueId);
  if (!found) throw gone();
  return { talk, ...found };
}

export function findMessage(call: Call) {
  const { talkId, turns } = messageIn(call);
  return { ...findTalk(call.learner, talkId), turns };
}

/** A talk in the middle of a lesson, or one that a learner has thought of, stands on no list. */
export function markLearned(learner: Learner, { id }: Situation) {
  if (findLesson(id)?.lesson.type === 'GPT_PRODUCE') finishTalk(learner, id);
  finishNext(learner, 'ai_lumora', id);
}

export const {
  open: openTalk,
  hear: hearTurn,
  answer: answerTurn,
  hint: hintFor,
  correct: correctTurn,
} = writtenTalks({
  scriptOf(asker, dialogueId) {
    const found = findDialogue(dialogueId);
    if (!found) return undefined;
    const { dialogue, situation } = found;
    const media = mediaFor(asker);
    const { character, isActed } = situation;
    const say = ([en, vi, how]: TutorLine): ScriptLine => ({
      en,
      vi,
      audio: how === 'silent' ? '' : media.line(en, character.voice),
      isLate: how === 'late',
      acting: isActed && actingOf(en, character.voice, how),
    });
    return {
      opening: dialogue.opening.map(say),
      turns: dialogue.turns.map((turn) => ({ ...turn, reply: turn.reply.map(say) })),
    };
  },
  finish: (learner, dialogueId) => markLearned(learner, findDialogue(dialogueId)!.situation),
});

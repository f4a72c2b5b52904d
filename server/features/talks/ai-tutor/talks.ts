/*
 * Supplies the tutor's dialogues to the shared engine for written talks, and exports the handlers
 * that it returns. When the engine needs a script, `scriptOf` finds the dialogue, fills in the
 * learner's name and adds audio and acting to the tutor's lines. `findTalk` rebuilds the same
 * named dialogue for a talk under way, so that other code can compare it with what was said.
 * Progress is recorded through `markLearned`.
 */
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { ownName, withName } from '../../../core/own-name';
import { finishNext, finishTalk } from '../../../core/progress';
import type { Sentence } from '../../../course/content/types';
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
import type { Dialogue, TutorLine } from './content/types';
import { findDialogue, type Situation } from './situations';

/** Puts the learner's name into the lines that they may say. */
function dialogueOf(learner: Learner, { opening, turns }: Dialogue) {
  const name = ownName(learner);
  const told = ([en, vi]: Sentence): Sentence => [withName(en, name), withName(vi, name)];
  // The turns are copied because the written content is shared by all learners. Openings, replies
  // and `mistake` pass through unchanged.
  const named = turns.map((turn) => ({
    ...turn,
    hint: told(turn.hint),
    alike: turn.alike?.map(told),
    others: turn.others?.map(told),
  }));
  return { opening, turns: named as Dialogue['turns'] };
}

export function findTalk(learner: Learner, id: unknown) {
  const talk = findWrittenTalk(learner, id);
  const found = findDialogue(talk.dialogueId);
  // A talk whose dialogue can't be found is reported in the same way as one that is gone.
  if (!found) throw gone();
  return { talk, situation: found.situation, dialogue: dialogueOf(learner, found.dialogue) };
}

export function findMessage(call: Call) {
  const { talkId, turns } = messageIn(call);
  return { ...findTalk(call.learner, talkId), turns };
}

/**
 * Counts the talk as learned on the road, and completes the learner's next mission if it asks for this talk.
 * Talks within another lesson, and those in situations that learners make up, don't count on the road.
 */
export function markLearned(learner: Learner, { id }: Situation) {
  // An id without a lesson gives undefined here, so such a talk skips `finishTalk`. The mission
  // check below runs for every talk. `summaryOf` calls this function as well as `finish`, so it
  // can run more than once for one talk.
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
    const { situation } = found;
    const { opening, turns } = dialogueOf(asker.learner, found.dialogue);
    const media = mediaFor(asker);
    const { character, isActed } = situation;
    // A silent line gets an empty `audio` and no recording is requested for it. `acting` is false
    // unless the situation is acted.
    const say = ([en, vi, how]: TutorLine): ScriptLine => ({
      en,
      vi,
      audio: how === 'silent' ? '' : media.line(en, character.voice),
      isLate: how === 'late',
      acting: isActed && actingOf(en, character.voice, how),
    });
    // Only the tutor's lines are converted. The spread carries over the learner's side of each
    // turn, such as hints and mistakes, and a turn without `otherReply` keeps it undefined.
    return {
      opening: opening.map(say),
      turns: turns.map((turn) => ({
        ...turn,
        reply: turn.reply.map(say),
        otherReply: turn.otherReply?.map(say),
      })),
    };
  },
  // The assertion relies on an id for which `scriptOf` found a dialogue. An extension's id leads
  // to the situation it belongs to, so finishing 1,000,042 marks situation 42.
  finish: (learner, dialogueId) => markLearned(learner, findDialogue(dialogueId)!.situation),
});

import type { Routes } from '../../../core/routes';
import { findTalk } from '../ai-tutor/talks';

/** What somebody in a world says after a talk, by the place of their answer. */
const VERDICTS = { understood: 0, missedSomething: 1 };

export const characterTalk: Routes = {
  'GET /kivo/api/v1/ai_conversation/role_play_summary': ({ learner, query }) => {
    const { talk, dialogue } = findTalk(learner, query.conversation_id);
    const isUnderstood = dialogue.turns.every((_, place) => talk.takes[place]?.isSure);
    return { choice_result: VERDICTS[isUnderstood ? 'understood' : 'missedSomething'] };
  },
};

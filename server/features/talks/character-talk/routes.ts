import type { Routes } from '../../../core/routes';
import { findTalk } from '../ai-tutor/talks';

export const characterTalk: Routes = {
  'GET /kivo/api/v1/ai_conversation/role_play_summary': ({ learner, query }) => {
    const { talk, dialogue } = findTalk(learner, query.conversation_id);
    const isUnderstood = dialogue.turns.every((_, place) => talk.takes[place]?.isSure);
    // The talk is part of a dialogue in a role-play world. This is the index of the choice with which that
    // dialogue continues.
    return { choice_result: isUnderstood ? 0 : 1 };
  },
};

/** @jest-environment node */
import type { ConversationRecord } from '../../../../src/features/talks/free-talk/conversation';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';

const learners = openLearners();
const token = 'lan';
learners.add({ token, profile: { username: 'Lan' } });

/**
 * Turns of the first talk go through this general route. The step id 1 in the body marks them as
 * such.
 */
const ROUTE = 'POST /kivo/api/v1/communicate/conversation_response_speech';

/**
 * Flattens the reply to the `check_correct_answer` flag followed by the character's lines.
 */
async function answer(message: string) {
  const { body } = await ask(learners, ROUTE, token, { lesson_detail_id: 1, message });
  const { content = {} } = body.data as ConversationRecord;
  const lines = content.conversation_messages?.map((line) => line.conversation_text);
  return [content.check_correct_answer, ...(lines ?? [])];
}

it('replies to an answer, goes on after anything else, and asks again after silence', async () => {
  // The turns share one learner, so their order matters: silence stays at question 0, and each
  // later turn moves on by one.
  const begin = 'GET /kivo/api/v1/communicate/init_conversation?lesson_detail_id=1';
  await ask(learners, begin, token);
  expect(await answer('<silent>')).toEqual([
    false,
    "I didn't hear you. Say it again, please.",
    "What's your name?",
  ]);
  expect(await answer("I'm hungry.")).toEqual([false, 'How are you today?']);
  expect(await answer("I'm great.")).toEqual([
    true,
    'Thank you for telling me.',
    'Do you like coffee or tea?',
  ]);
  // Speech that wasn't understood is not silence, so the talk moves past its last question to the
  // goodbye.
  expect(await answer('…')).toEqual([false, 'See you soon!']);
});

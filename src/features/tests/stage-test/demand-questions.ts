import type { ApiResponse } from '#/services/http/types';
import { isSuccess } from '#/store/answer';

/**
 * Waits for a test, and throws if it has no questions, because it would be over at once, with 0 points.
 * Answered questions are enough: such a test leads to its result.
 */
export async function demandQuestions<Test extends object>(request: Promise<ApiResponse<Test>>) {
  const reply = await request;
  const hasQuestions = Object.values(reply.data ?? {}).some(
    (section) => Array.isArray(section) && section.length > 0,
  );
  if (isSuccess(reply) && !hasQuestions) throw new Error('The test has no questions.');
  return reply;
}

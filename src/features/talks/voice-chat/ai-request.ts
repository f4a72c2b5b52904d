import type { ApiResponse } from '#/services/http/types';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';

/**
 * The whole reply: its `status` is the screen's to judge, for 201 and 429 are answers too. Its
 * `data` may be missing.
 */
export type AIReply<Data> = ApiResponse<Data | undefined>;

interface AIRequest<Data, Reply> {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
  shape?: Shape;
  replaces?: 'none';
  afterPause?: true;
}

/** Declares a request that hands over the whole reply, whatever its status. */
export const aiRequest = <Data, Reply>(type: string, how: AIRequest<Data, Reply>) =>
  request(type, { ...how, isJudgedByScreen: true, give: (reply): AIReply<Reply> => reply });

/** Records in lists. Any of them may be missing, or all: a conversation goes on without. */
export const listsOf =
  (...names: string[]): Shape =>
  (v) =>
    v.nullish(
      v.object(Object.fromEntries(names.map((name) => [name, v.optional(v.array(v.object({})))]))),
    );

import type { ApiResponse } from '#/services/http/types';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';

/**
 * The whole reply. The screen has to check its `status`, because it gets refusals as well. `data` may be
 * missing.
 */
export type AIReply<Data> = ApiResponse<Data | undefined>;

interface AIRequest<Data, Reply> {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
  shape?: Shape;
  replaces?: 'none';
  afterPause?: true;
}

/** Declares a request whose `onSuccess` gets the whole reply, even if the server refuses. */
export const aiRequest = <Data, Reply>(type: string, how: AIRequest<Data, Reply>) =>
  request(type, { ...how, isJudgedByScreen: true, give: (reply): AIReply<Reply> => reply });

/**
 * The shape of a reply whose `data` contains lists of records under the given names. The lists may be
 * missing, and so may the whole `data`, because a conversation can continue without them.
 */
export const listsOf =
  (...names: string[]): Shape =>
  (v) =>
    v.optional(
      v.object(Object.fromEntries(names.map((name) => [name, v.optional(v.array(v.object({})))]))),
    );

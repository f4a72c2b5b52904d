import { DUBS, read, write } from '#/features/films/videos/learn-api';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The links to a dub's film. Each is absent until the server has it ready. */
export interface DubLinks {
  link_dub_video?: string;
  link_share_dub_video?: string;
}

/** Asks whether the dub's film is ready. If so, the reply contains its links. @public */
export const getRerezOzaDownload = request('GET_VIDEO_DUB_DOWNLOAD', {
  send: ({ id }: { id: Id }) => read<DubLinks>(`${under(DUBS, id)}/download`),
  give: (reply) => reply,
});
/**
 * Makes the server create the dub's film, unless it exists already. `id` is the id of the film that was
 * dubbed. @public
 */
export const createRerezOza = request('CREATE_VIDEO_DUB_SHARE', {
  send: ({ id }: { id: Id }) => write(`${under(DUBS, id)}/download`),
  give: (reply) => reply,
});
/** Loads the links with which the learner can share the dub. @public */
export const getRerezOzaShare = request('GET_VIDEO_DUB_SHARE', {
  send: ({ id }: { id: Id }) => read<DubLinks>(`${under(DUBS, id)}/finish`),
  give: (reply) => reply,
});

import { GlobalVariable } from '#/services/global-variable';
import { api, type Params } from '#/services/http/client';

/**
 * Whether the learner is a guest. For guests, the paths need a prefix, which `api.get` and `api.put` add.
 * For signed-in learners, they have none.
 */
const isGuest = () => !GlobalVariable.accessToken;

export const read = <Data>(path: string, data?: Params) =>
  (isGuest() ? api.get<Data> : api.authGetLearn<Data>)(path, data);

export const write = <Data>(path: string, data?: object) =>
  (isGuest() ? api.put<Data> : api.authPutLearn<Data>)(path, data);

/** The path of the films to dub, and of the learner's dubs. */
export const DUBS = '/learnext/api/v1/video/dub';

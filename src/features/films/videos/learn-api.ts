import { GlobalVariable } from '#/services/global-variable';
import { api, type Params } from '#/services/http/client';

/** A guest's requests of films go where lessons go, a learner's straight under the server's address. */
const isGuest = () => !GlobalVariable.accessToken;

export const read = <Data>(path: string, data?: Params) =>
  (isGuest() ? api.get<Data> : api.authGetLearn<Data>)(path, data);

export const write = <Data>(path: string, data?: object) =>
  (isGuest() ? api.put<Data> : api.authPutLearn<Data>)(path, data);

/** The path of the films to dub, and of all that is saved of them. */
export const DUBS = '/learnext/api/v1/video/dub';

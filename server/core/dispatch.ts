import { features } from '../features';
import { earOf, type Ear } from '../speech/ear';
import { deviceOf, type Call, type Received } from './call';
import type { Learner } from './learner';
import type { Learners } from './learners';
import { ownName } from './own-name';
import { holderOf } from './passes';
import { countNames, matchPath } from './paths';
import { Refusal } from './refusal';
import type { Answer } from './routes';

const table = features
  .flatMap((routes) =>
    Object.entries(routes).map(([route, answer]) => {
      const [method, path = ''] = route.split(' ');
      return { method, pieces: path.split('/'), answer };
    }),
  )
  // Paths with fewer parameters come first, so that `/a/b` wins over `/a/:name`.
  .sort((a, b) => countNames(a.pieces) - countNames(b.pieces));

/**
 * The path as it is written in the features' routes. Removes `kivo-open`, which marks requests of guests.
 * Also removes the app's default prefix `/kivo/api/v1` if the path has another prefix after it, such as
 * `/learnext/api/v1`.
 */
const plainPath = (path: string) =>
  path.replace('/kivo-open/', '/').replace(/^\/kivo\/api\/v1(?=\/[^/]+\/api\/)/, '');

function decoded(piece: string) {
  try {
    return decodeURIComponent(piece);
  } catch {
    throw new Refusal(400, `The path can't be read: ${piece}`, 400);
  }
}

function find(method: string, path: string) {
  const asked = plainPath(path).split('/').map(decoded);
  for (const { pieces, answer, ...route } of table) {
    const params = route.method === method && matchPath(pieces, asked);
    if (params) return { answer, params };
  }
  return undefined;
}

function whoAsks(received: Received, answer: Answer, learners: Learners): Learner {
  const token = received.headers.authorization;
  if (token) {
    const learner = holderOf(learners, token);
    if (learner) return learner;
    throw new Refusal(448, 'Tài khoản của bạn vừa được đăng nhập trên thiết bị khác.', 448);
  }
  if (!answer.isForAnyone && !received.path.includes('/kivo-open/')) {
    throw new Refusal(401, 'Bạn cần đăng nhập để dùng tính năng này.', 401);
  }
  const device = deviceOf(received);
  return device ? learners.guestOn(device) : { id: 0, profile: { username: 'Bạn' } };
}

export interface Reply {
  httpStatus: number;
  location?: string;
  body: { status?: number; message?: string; data?: unknown };
}

export async function answerCall(received: Received, learners: Learners, ear: Ear): Promise<Reply> {
  try {
    const found = find(received.method, received.path);
    if (!found) throw new Refusal(404, `There is no ${received.method} ${received.path}`, 404);
    const learner = whoAsks(received, found.answer, learners);
    const call: Call = {
      ...received,
      params: found.params,
      learner,
      learners,
      ear: earOf(ear, ownName(learner)),
    };
    const data = await found.answer(call);
    learners.saveSoon();
    if (call.location) return { httpStatus: 302, location: call.location, body: {} };
    if (found.answer.isUnframed) return { httpStatus: 200, body: data as object };
    return { httpStatus: 200, body: { status: 200, message: call.message, data } };
  } catch (error) {
    if (error instanceof Refusal) {
      const { httpStatus, status, message, data } = error;
      return { httpStatus, body: { status, message, data } };
    }
    console.error(`${received.method} ${received.path}`, error);
    return { httpStatus: 500, body: { status: 500, message: 'The local server failed.' } };
  }
}

import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { deviceOf, receive } from './core/call';
import { answerCall } from './core/dispatch';
import { openLearners } from './core/learners';
import { listen, sendJson } from './core/listen';
import { describeFlow, newcomerIn, readFlow } from './core/newcomers';
import { allowOtherOrigins } from './core/origins';
import { serveSite } from './core/site';
import { openTestDesk } from './core/test-desk';
import { demoAccounts } from './demo/accounts';
import { openBroker } from './features/club/club-base/broker';
import { openMeetings } from './features/club/club-meeting/meetings';
import { playMembers } from './features/club/club-members/host';
import { dubbedTakes } from './features/films/dubbing/dubs';
import { isStillMade } from './features/talks/voice-chat/late-voices';
import { openLiveScoring } from './speech/live-scoring';
import { realEar } from './speech/real-ear';
import { servedFolder, spareRecordings } from './speech/recordings';
import { replayedTakes } from './speech/spoken';

const { values: options } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT || '3000' },
    site: { type: 'string', default: join(__dirname, '..', 'dist') },
    /** Lets other devices in the network connect, such as a phone. */
    network: { type: 'boolean', default: false },
    /** Lets journeys add learners and set replies (see `openTestDesk`). Keeps learners only in memory. */
    test: { type: 'boolean', default: false },
  },
});

/** The onboarding of new guests. Journeys have none by default, because most of them begin on the road. */
const flow = options.test ? undefined : readFlow(process.env.ONBOARDING || 'questions');
const learners = openLearners(options.test ? undefined : join(__dirname, 'data', 'learners.json'), {
  newcomer: flow && newcomerIn(flow),
  demos: demoAccounts,
});
spareRecordings(() =>
  learners.all.flatMap((learner) => [...replayedTakes(learner), ...dubbedTakes(learner)]),
);
const testDesk = options.test ? openTestDesk(learners) : undefined;

const broker = openBroker(
  learners,
  playMembers({
    earFor: (learner) => testDesk?.earFor(learner?.testDevice) ?? realEar,
    // Imported on demand, because its packages would slow down the start.
    openVoice: async (...about) =>
      (await import('./features/club/club-members/voice')).openVoice(...about),
  }),
);
const meet = openMeetings(learners);

/**
 * Stand-ins for pages of other websites. Each has a folder in `pages/`, which also answers the addresses
 * below it, such as `/terms/2`.
 */
const PAGES = ['company', 'dub', 'player', 'privacy', 'support', 'survey', 'terms'];

async function answer(request: IncomingMessage, response: ServerResponse) {
  if (broker.answer(request, response)) return;
  if (allowOtherOrigins(request, response)) return;
  if (request.url?.startsWith('/http-bind')) return meet(request, response);
  const isRead = request.method === 'GET' || request.method === 'HEAD';
  const page = PAGES.find((name) => isRead && name === request.url?.split(/[/?]/)[1]);
  if (page && (await serveSite(join(__dirname, 'pages', page), request, response))) return;
  // `media` is the only folder of the course that is served.
  const isCourseMedia = request.url?.startsWith('/media/');
  if (isStillMade(request.url)) return sendJson(response, 404, {});
  const files = [options.site, isCourseMedia ? join(__dirname, 'course') : servedFolder];
  for (const folder of isRead ? files : []) {
    if (await serveSite(folder, request, response)) return;
  }

  const received = await receive(request);
  const arranged = testDesk?.answer(received);
  if (arranged) return sendJson(response, arranged.httpStatus, arranged.body);

  const set = await testDesk?.meet(received);
  if (set?.isDropped) {
    request.socket.destroy();
  } else if (set && 'body' in set) {
    sendJson(response, set.httpStatus ?? 200, set.body);
  } else {
    const ear = testDesk?.earFor(deviceOf(received)) ?? realEar;
    const { httpStatus, location, body } = await answerCall(received, learners, ear);
    if (location) response.setHeader('Location', location);
    sendJson(response, httpStatus, body);
  }
}

const liveScoring = openLiveScoring(testDesk?.meetTurn ?? (() => ({ ear: realEar })));
const upgrades = [liveScoring.upgrade, broker.upgrade];
if (!testDesk) realEar.wake();

function tellAddress() {
  console.log(`The local server listens on http://localhost:${options.port}`);
  for (const { phone, password, meets } of learners.demoSignIns()) {
    console.log(`Sign in with ${phone} and the password "${password}": this account ${meets}.`);
  }
  if (!options.test) console.log(describeFlow(flow));
}

listen(Number(options.port), { answer, upgrades }, options).then(
  tellAddress,
  (error: NodeJS.ErrnoException) => {
    const isBusy = error.code === 'EADDRINUSE';
    console.error(
      isBusy
        ? `Port ${options.port} is taken. Choose another one: PORT=3001 npm start`
        : error.message,
    );
    process.exit(1);
  },
);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    learners.save();
    process.exit(0);
  });
}

/** @jest-environment node */
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import type { DubVideoPage } from '../../../../src/features/films/dub-lists/requests';
import type { DubLinks } from '../../../../src/features/films/dub-results/requests';
import type { TopicPage, VideoPage } from '../../../../src/features/films/video-library/requests';
import type {
  DubHistoryDetail,
  RerezOzaDetail,
} from '../../../../src/features/films/videos/records';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import { toWav } from '../../../../src/media/microphone/wav';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { minhAn } from '../../../demo/minh-an';
import { SAMPLE_RATE } from '../../../speech/hearing';
import { keepRecording, servedFolder } from '../../../speech/recordings';
import { mix, shorten } from '../dubbing/mix';
import { films, scriptsOf } from './films';

const ROOT = '/learnext/api/v1';
let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [minhAn] });
});

const send = async <Data>(route: string, body = {}) => {
  const [method, path = ''] = route.split(' ');
  const address = path.startsWith('/') ? path : `${ROOT}/${path}`;
  return (await ask(learners, `${method} ${address}`, 'demo', body)).body.data as Data;
};
const get = <Data>(path: string) => send<Data>(`GET ${path}`);

/** A hum of 200 Hz. */
const hum = (seconds: number) =>
  Int16Array.from(
    { length: seconds * SAMPLE_RATE },
    (_, at) => 9000 * Math.sin((2 * Math.PI * 200 * at) / SAMPLE_RATE),
  );

const risesIn = (samples: Int16Array) =>
  samples.reduce((count, sample, at) => count + (sample >= 0 && samples[at - 1]! < 0 ? 1 : 0), 0);

const loudest = (samples: Int16Array, from: number, to: number) =>
  Math.max(...samples.subarray(from * SAMPLE_RATE, to * SAMPLE_RATE));

it('shortens a slow take without changing its pitch', () => {
  const short = shorten(hum(2), 0.75);
  expect(short).toHaveLength(1.5 * SAMPLE_RATE);
  expect(risesIn(short)).toBeGreaterThan(290);
  expect(risesIn(short)).toBeLessThan(310);
});

it('mixes each take into the music at the time of its line', () => {
  const takes = [
    { samples: hum(1), start: 1, speed: 1 },
    { samples: hum(1), start: 3, speed: 0.75 },
  ];
  const track = mix(4, new Int16Array(100).fill(200), takes);
  expect(track).toHaveLength(4 * SAMPLE_RATE);
  expect(loudest(track, 0, 0.9)).toBe(200);
  expect(loudest(track, 1.1, 1.9)).toBeGreaterThan(8000);
  expect(loudest(track, 2.1, 2.9)).toBe(200);
  expect(loudest(track, 3.1, 3.6)).toBeGreaterThan(8000);
  expect(loudest(track, 3.8, 4)).toBe(200);
});

it('lists the films in pages, and shows how far the learner has watched each film', async () => {
  const [first, second] = await Promise.all([
    get<VideoPage>('video/new?page=1'),
    get<VideoPage>('video/new?page=2'),
  ]);
  expect(first.total_page).toBe(2);
  expect([...first.list_video!, ...second.list_video!].map(({ id }) => id)).toEqual(
    films.map(({ id }) => id),
  );
  const [topic] = (await get<TopicPage>('topic/list?page=1')).topics!;
  expect((await get<VideoPage>(topic!.api_link)).list_video).toHaveLength(topic!.total_video!);

  const status = async () => (await get<VideoPage>('video/new?page=1')).list_video![0]!.view_status;
  expect(await status()).toBeNull();
  const seen: unknown[] = [];
  for (const reported of [0, 1, 0]) {
    await send(`PUT video/tracking-view?video_id=${films[0]!.id}&status=${reported}&view_time=3`);
    seen.push(await status());
  }
  expect(seen).toEqual([0, 1, 1]);
});

it('stores a dub, and makes a video of it', async () => {
  const list = await get<DubVideoPage>('video/dub?page=1');
  expect(list.has_history_results).toBe(false);
  expect(list.categories![0]).toEqual({ name: 'Tất cả' });

  const { id } = list.videos![0]!;
  const { turn_play, video, leaderboard_activity } = await get<RerezOzaDetail>(
    `video/dub/detail?video_id=${id}`,
  );
  const audio = keepRecording(new Uint8Array(toWav([hum(1)], SAMPLE_RATE)));
  const [line] = video.scripts!;
  await send(`PUT video/dub/${id}`, {
    script_id: line!.id,
    turn_play,
    audio,
    response_speech: JSON.stringify({ result: [{ word: 'how', score: 0.9, letters: [] }] }),
  });
  await send(`PUT video/dub/${id}/finish`, {
    turn_play,
    score: 72,
    speak_data: [{ script_id: line!.id, start_time: 0, audio_dub: audio, speed: 0.75 }],
  });

  const past = await get<DubHistoryDetail>(`video/dub/history_detail?video_id=${id}`);
  expect(past).toMatchObject({ name: video.name, score: 72 });
  expect(past.responses_speech).toHaveLength(video.scripts!.length);
  expect(past.responses_speech![0]).toMatchObject({
    start_time: Number(line!.start_time) / 1000,
    audio_url: expect.stringMatching(/^http:\/\/server\/recordings\//),
    speed: 0.75,
    result: [{ word: 'how', score: 0.9 }],
  });

  let links: DubLinks = {};
  for (let tries = 0; !links.link_dub_video && tries < 100; tries += 1) {
    await new Promise((resolve) => setTimeout(resolve, 100));
    links = await get<DubLinks>(`video/dub/${id}/download`);
  }
  const file = join(servedFolder, new URL(links.link_dub_video!).pathname);
  expect(readFileSync(file).includes('mp4a')).toBe(true);
  expect(await get(`video/dub/${id}/finish`)).toEqual({
    link_share_dub_video: links.link_share_dub_video,
  });
  rmSync(file);

  const points = `/kivo/api/v1/leaderboard/learn_result?activity=${leaderboard_activity}&activity_turn_play=${turn_play}`;
  expect((await get<LearnResult>(points)).activity_score).toBeGreaterThan(0);
});

it('keeps the word scores of a finished dub when one of its lines is said again', async () => {
  const { id } = films.find(({ dub }) => dub)!;
  const { turn_play, video } = await get<RerezOzaDetail>(`video/dub/detail?video_id=${id}`);
  const say = (place: number, word: string) =>
    send(`PUT video/dub/${id}`, {
      script_id: video.scripts![place]!.id,
      turn_play,
      response_speech: JSON.stringify({ result: [{ word, score: 0.9 }] }),
    });
  const finish = () => send(`PUT video/dub/${id}/finish`, { turn_play, score: 72 });

  await say(0, 'first');
  await say(1, 'second');
  await finish();
  await say(1, 'again');
  await finish();
  const past = await get<DubHistoryDetail>(`video/dub/history_detail?video_id=${id}`);
  const words = past.responses_speech!.map(({ result }) => result?.[0]?.word);
  expect(words.slice(0, 2)).toEqual(['first', 'again']);
});

it('ignores lines that are not in the film, and recordings from elsewhere, when it stores a dub', async () => {
  const film = films.find(({ dub }) => dub)!;
  await send(`PUT video/dub/${film.id}/finish`, {
    score: 1000,
    speak_data: [
      { script_id: 1, start_time: -5, audio_dub: 'http://elsewhere/take.wav', speed: 40 },
      { script_id: 99 },
    ],
  });
  const { score, responses_speech } = await get<DubHistoryDetail>(
    `video/dub/history_detail?video_id=${film.id}`,
  );
  expect(score).toBe(100);
  expect(responses_speech).toHaveLength(scriptsOf(film).length);
  expect(responses_speech![0]).toMatchObject({ speed: 1 });
  expect(responses_speech![0]!.audio_url).toBeUndefined();
});

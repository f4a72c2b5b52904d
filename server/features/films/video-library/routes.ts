import type {
  LibraryVideoDetail,
  LibraryVideoEntry,
  RecommendedTopic,
  TopicPage,
  VideoPage,
} from '../../../../src/features/films/video-library/requests';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { pageOf } from '../../../core/pages';
import { finishNext } from '../../../core/progress';
import type { Routes } from '../../../core/routes';
import { lessonMedia } from '../../../course/lesson-media';
import { mediaFor } from '../../../course/media-for';
import type { Film } from '../videos/film';
import {
  demandFilm,
  filmMedia,
  films,
  filmTopics,
  recommendedTopics,
  scriptsOf,
  timeOf,
} from '../videos/films';

declare module '../../../core/learner' {
  interface Learner {
    /**
     * How far the learner has watched each film, by the film's id: 0 if they have started it, 1 if they have
     * watched it to its end.
     */
    watched?: Record<number, 0 | 1>;
  }
}

/**
 * How many films and topics a page contains. The numbers are small, so that developers can see the app load
 * a second page.
 */
const ON_A_PAGE = { videos: 8, topics: 3 };

const LIST = '/learnext/api/v1';

const entryOf = (call: Call, film: Film): LibraryVideoEntry => ({
  id: film.id,
  name: film.name,
  thumbnail: filmMedia(mediaFor(call), film).thumbnail,
  time: timeOf(film),
  level: film.level,
  view_status: call.learner.watched?.[film.id] ?? null,
  sub_topic_name: filmTopics.find(({ id }) => id === film.topic)?.name,
});

function videoPage(call: Call, list: Film[]): VideoPage {
  const { shown, total_page } = pageOf(call, list, ON_A_PAGE.videos);
  return { list_video: shown.map((film) => entryOf(call, film)), total_page };
}

const recommendations = (call: Call): RecommendedTopic[] =>
  recommendedTopics.map(({ id, title, sub_title, picture }) => ({
    link: `${LIST}/topic/recommendation/${id}`,
    title,
    sub_title,
    thumbnail: filmMedia(mediaFor(call), demandFilm(picture)).thumbnail,
  }));

/** The films of a recommended topic. They come as a plain list without pages. */
function recommended(call: Call): LibraryVideoEntry[] {
  const topic = recommendedTopics.find(({ id }) => id === Number(call.params.id));
  return (topic?.films ?? []).map((id) => entryOf(call, demandFilm(id)));
}

function topicPage(call: Call): TopicPage {
  const { shown, total_page } = pageOf(call, filmTopics, ON_A_PAGE.topics);
  const topics = shown.map(({ id, name, picture }) => ({
    api_link: `${LIST}/topic/videos/${id}`,
    name,
    thumbnail: pictureOf(call, picture),
    total_video: films.filter(({ topic }) => topic === id).length,
  }));
  return { topics, total_page };
}

/** The id by which the video player knows a film: the name of its file. */
const playerId = (film: Film) =>
  /([\w-]+)\.mp4$/.exec(filmMedia(lessonMedia(String), film).video)![1];

function videoDetail(call: Call): LibraryVideoDetail {
  const film = demandFilm(call.query.video_id);
  // Opening a video completes a mission to watch one, because the app congratulates the learner as soon as
  // the video has loaded.
  finishNext(call.learner, 'xem_video');
  return {
    name: film.name,
    link: `https://www.youtube.com/watch?v=${playerId(film)}`,
    scripts: scriptsOf(film),
  };
}

function keepView({ learner, query }: Call) {
  const { id } = demandFilm(query.video_id);
  const watched = (learner.watched ??= {});
  watched[id] = query.status === '1' || watched[id] === 1 ? 1 : 0;
}

export const videoLibrary: Routes = {
  'GET /learnext/api/v1/topic/recommendation': recommendations,
  'GET /learnext/api/v1/topic/recommendation/:id': recommended,
  'GET /learnext/api/v1/topic/list': topicPage,
  'GET /learnext/api/v1/topic/videos/:id': (call) =>
    videoPage(
      call,
      films.filter(({ topic }) => topic === Number(call.params.id)),
    ),
  'GET /learnext/api/v1/video/new': (call) => videoPage(call, films),
  'GET /learnext/api/v1/video/detail': videoDetail,
  'PUT /learnext/api/v1/video/tracking-view': keepView,
};

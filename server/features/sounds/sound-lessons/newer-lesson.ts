import type { IpaOutline } from '../../../../src/features/sounds/pronunciation/newer-course';
import type { Learner } from '../../../core/learner';
import type { LessonMedia } from '../../../course/lesson-media';
import type { CourseMedia } from '../../../course/media-for';
import { wordRecord } from './course';
import { newerGroups } from './newer-items';

export const NEWER_LESSON = 51;
export const NEWER_TITLE = 'Âm /iː/ và âm /ɪ/';

declare module '../../../core/learner' {
  interface Learner {
    /** The ids of the items that the learner has done in the newer pronunciation lesson. */
    soundItems?: number[];
  }
}

function numbered(media: LessonMedia) {
  let last = NEWER_LESSON * 100;
  return newerGroups(media).map(({ title, sessions }) => ({
    title,
    sessions: sessions.map((session) => ({
      ...session,
      items: session.items.map((item) => ({ ...item, lesson_detail_id: (last += 1) })),
    })),
  }));
}

export const newerItems = (media: LessonMedia) =>
  numbered(media).flatMap(({ sessions }) => sessions.flatMap(({ items }) => items));

export const newerOutline = ({ soundItems = [] }: Learner, media: CourseMedia): IpaOutline => ({
  title: NEWER_TITLE,
  description: 'Tiếng Anh có hai âm “i”: một âm dài, một âm ngắn.',
  button_text: 'Bắt đầu học',
  groups: numbered(media).map(({ title, sessions }) => ({
    title,
    sessions: sessions.map(({ picture, words, items, ...session }) => ({
      ...session,
      thumbnail: media.picture(picture),
      is_done: items.every(({ lesson_detail_id }) => soundItems.includes(lesson_detail_id)),
      phrases: words.map((word) => ({ phrase_en: word, phrase_vi: wordRecord(word).meaning })),
    })),
  })),
});

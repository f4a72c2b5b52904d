import { randomUUID } from 'node:crypto';

import type { ChatGuideReply } from '../../../../src/features/roads/chat-guide/messages';
import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { talkStages, topicsOf, type Lesson } from '../../../course/topics';
import { nextLesson } from '../../study/study-lessons/next-lesson';
import { openings, turns, type ChatFacts } from './support-chat';

declare module '../../../core/learner' {
  interface Learner {
    /** The push topic of the latest study reminder that the learner has chosen. */
    reminderTopic?: string;
    /** What the learner has written to the support chat. */
    supportNotes?: string[];
  }
}

/** The next lesson that this learner can open right from the chat, and the exercise after it. */
function suggestion(call: Call): ChatFacts['lesson'] {
  const mayOpen = ({ type, access }: Lesson) =>
    type !== 'GPT_PRODUCE' &&
    type !== 'DELIBERATE_PRACTICE' &&
    (access === 'DEVICE' || !isGuest(call.learner));
  const road = talkStages.map((stage) => ({
    ...stage,
    topics: stage.topics.map((topic) => ({ ...topic, lessons: topic.lessons.filter(mayOpen) })),
  }));
  // A learner who has done all lessons starts again from the first one.
  const [first] = topicsOf(road);
  const { topic, lesson } = nextLesson(call.learner, road) ?? {
    topic: first!,
    lesson: first!.lessons[0]!,
  };
  const practice = topic.lessons
    .slice(topic.lessons.indexOf(lesson) + 1)
    .find(({ type }) => type === 'PRODUCE' || type === 'PRACTICE');
  const rowOf = (description: string, { picture, english }: Lesson) => ({
    description,
    name: english,
    thumbnail: pictureOf(call, `lesson-${picture}`),
  });
  return {
    id: lesson.id,
    rows: [rowOf('NẠP CỤM CHUNKING', lesson), ...(practice ? [rowOf('THỰC HÀNH', practice)] : [])],
  };
}

const factsOf = (call: Call, time?: string): ChatFacts => ({
  pictureOf: (name) => pictureOf(call, name),
  lesson: suggestion(call),
  time,
});

/** Stores what the learner has typed or picked. Returns the time that they have picked, if any. */
function keep({ learner, body }: Call) {
  const { text, notification_time, topic_name } = (body.input_data ?? {}) as Record<
    string,
    unknown
  >;
  if (typeof text === 'string') (learner.supportNotes ??= []).push(text);
  if (typeof topic_name === 'string') learner.reminderTopic = topic_name;
  return typeof notification_time === 'string' ? notification_time.replace('_', ':') : undefined;
}

export const chatGuide: Routes = {
  'POST /ovsocket/ovstream/api/v1/chat_bot/conversation': (call): ChatGuideReply => {
    const type = call.body.conversation_type === 'SUPPORT' ? 'SUPPORT' : 'ONBOARDING_DROP';
    const { says, answers } = openings[type](factsOf(call));
    return {
      conversation_id: randomUUID(),
      bot_name: 'Quibo',
      bot_avatar: pictureOf(call, 'quibo-waving'),
      bot_mood: 'Luôn sẵn sàng giúp bạn',
      bot_chat_messages: says,
      user_action_messages: answers,
    };
  },

  'POST /ovsocket/ovstream/api/v1/chat_bot/chat': (call): ChatGuideReply => {
    const turn = turns[String(call.body.message_id)];
    if (!turn) throw new Refusal(100, 'Quibo chưa hiểu câu trả lời này.');
    const { says, answers } = turn(factsOf(call, keep(call)));
    return { bot_chat_messages: says, user_action_messages: answers };
  },
};

import type {
  PracticeConversation,
  PracticeSummary,
  ReviewedPhrase,
} from '../../../../src/features/gym/review-talk/requests';
import { isSameText } from '../../../../src/utils/texts';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { mediaFor } from '../../../course/media-for';
import { talkStages, topicsOf, type Topic } from '../../../course/topics';
import { findTalk, gone, writtenTalks, type TalkTake } from '../../talks/voice-chat/written-talks';
import { finishReview, isAllReviewed, isReviewed, openTopic } from '../topic-review/list';
import { ANY_SCENE, reviewTalks } from './content';
import { reviewScript, sentencesOf } from './script';

/** The activity by which the league recognises a review talk. */
export const REVIEW_ACTIVITY = 'ON_TAP_QUIBO';

const findTopic = (id: number) => topicsOf(talkStages).find((topic) => topic.id === id);

/** The review talks. Each has its topic's id, and no other kind of talk uses these ids. */
const talks = writtenTalks({
  scriptOf(asker, id) {
    const topic = findTopic(id);
    return topic && reviewScript(topic, mediaFor(asker));
  },
  finish: finishReview,
});

export const { hear, read, answer, hint, correct } = talks;

export function open(call: Call): PracticeConversation {
  const topic = openTopic(call.learner, call.body.topic_id);
  const { guide, scene } = reviewTalks[topic.name] ?? {
    guide: `Mình cùng ôn lại “${topic.name}” nhé! Quibo hỏi câu nào, bạn nói câu ấy bằng tiếng Anh.`,
    scene: ANY_SCENE,
  };
  return {
    ...talks.open(call, topic.id),
    practice_topic_message: guide,
    leaderboard_activity: REVIEW_ACTIVITY,
    background: mediaFor(call).backdrop(scene),
    avatar: pictureOf(call, 'quibo-mood-4'),
  };
}

/** The lowest pronunciation score with which a sentence needs no further review. */
const WELL = 0.6;

/** Days until the next review of a sentence that was said, but not well, and of one that wasn't said. */
const AFTER = { shaky: 2, unsaid: 1 };

/** When a sentence has to be reviewed again. `take` is what the learner said when the tutor asked for it. */
function memoryOf(sentence: string, take?: TalkTake): ReviewedPhrase {
  if (!take?.isSure) return { is_remember: false, practice_after: AFTER.unsaid };
  const is_remember = isSameText(take.said, sentence) && take.score >= WELL;
  return { is_remember, practice_after: is_remember ? undefined : AFTER.shaky };
}

function waysOn({ learner }: Call, topic: Topic): PracticeSummary['buttons'] {
  if (isAllReviewed(learner)) {
    return [
      { type: 'END_FLOW', button_text: 'Hoàn thành' },
      { type: 'CURRENT_TOPIC', button_text: 'Ôn tiếp' },
    ];
  }
  return [
    // Until this topic has been reviewed, "the next topic" could be this one again.
    ...(isReviewed(learner, topic)
      ? [{ type: 'NEXT_TOPIC', button_text: 'Ôn tình huống tiếp theo' }]
      : []),
    { type: 'CONVERSATION_FLOW', button_text: 'Trò chuyện lần nữa' },
    { type: 'EXERCISE_FLOW', button_text: 'Làm bài tập' },
  ];
}

export function summary(call: Call): PracticeSummary {
  const { takes, dialogueId } = findTalk(call.learner, call.query.conversation_id);
  const topic = findTopic(dialogueId);
  if (!topic) throw gone();
  const media = mediaFor(call);
  const { turns } = reviewScript(topic, media);
  return {
    questions: sentencesOf(topic).map(([question_en, question_vi]) => ({
      question_en,
      question_vi,
      question_audio: media.voice(question_en),
      ...memoryOf(question_en, takes[turns.findIndex(({ hint: [due] }) => due === question_en)]),
    })),
    buttons: waysOn(call, topic),
    is_show_continue_button: !isAllReviewed(call.learner),
  };
}

import { useEffect, useState } from 'react';

import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { trackingScreen } from '#/services/tracking';
import { useReply } from '#/store/use-reply';

import type { PracticePageProps } from '../page';
import type { ReflexData } from './records';
import { ReflexSummary } from './ReflexSummary';
import { ReflexTalk } from './ReflexTalk';
import { createConversationPracticeReflex } from './requests';

/** An exercise in quick answers: a talk with the tutor, followed by its result. */
export function PracticeReflexScreen({
  data: { practice_reflex_group_id },
  lesson_detail_id,
  turn_play,
  ...page
}: PracticePageProps<ReflexData>) {
  const [isFinished, setFinished] = useState(false);
  const { reply: conversation, frame } = useReply(createConversationPracticeReflex, {
    practice_reflex_group_id,
    lesson_detail_id,
    turn_play,
  });
  const isEmpty = !conversation?.messages?.length;
  useEffect(() => trackingScreen(SCREEN_TRACKING.DELI_PRACTICE_FLUENCY_EXERCISE), []);

  if (isFinished) {
    return <ReflexSummary conversation_id={conversation?.conversation_id} {...page} />;
  }
  return (
    <>
      <ScreenContent {...frame} isEmpty={isEmpty}>
        {conversation && (
          <ReflexTalk conversation={conversation} onFinish={() => setFinished(true)} {...page} />
        )}
      </ScreenContent>
      {isEmpty && <PassUnheard onPress={() => page.handleNext()} />}
    </>
  );
}

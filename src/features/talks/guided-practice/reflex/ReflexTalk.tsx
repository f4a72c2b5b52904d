import { useEffect, useEffectEvent, useRef } from 'react';

import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import {
  PopupImproveSentences,
  type PopupImproveSentencesHandle,
} from '#/features/talks/voice-chat/improve/PopupImproveSentences';
import { trackPress } from '#/services/tracking';

import { ChatPage } from '../frame/ChatPage';
import { SpeakBar } from '../frame/SpeakBar';
import type { PracticePageProps } from '../page';
import type { ReflexConversation } from './records';
import { ReflexRows } from './ReflexRows';
import { useReflexTalk } from './use-reflex-talk';

const SCREEN = SCREEN_TRACKING.DELI_PRACTICE_FLUENCY_EXERCISE;

/** The assumed number of questions if the server doesn't send it. */
const QUESTIONS = 5;

interface Props extends Pick<
  PracticePageProps<unknown>,
  'handleNext' | 'handleSaveResult' | 'handleClose' | 'handleShowImages'
> {
  conversation: ReflexConversation;
  onFinish: () => void;
}

/** A talk in which the tutor asks and the learner answers aloud, without much thinking. */
export function ReflexTalk({ conversation, onFinish, ...page }: Props) {
  const { conversation_id, suggest, total_question_quantity } = conversation;
  const talk = useReflexTalk(conversation);
  const { isOver } = talk;

  const save = useEffectEvent(page.handleSaveResult);
  useEffect(() => {
    if (isOver) save();
  }, [isOver]);

  const improveRef = useRef<PopupImproveSentencesHandle>(null);

  function handleSuggest() {
    talk.toggleHint();
    trackPress(SCREEN, 'deli_practice_fluency_suggest');
  }

  const footer = isOver ? (
    <ResultFooter text="Hoàn thành" onPress={onFinish} />
  ) : (
    talk.isLearnersTurn && (
      <SpeakBar
        isSending={talk.isSending}
        onRecordFinish={talk.answer}
        handleSuggest={suggest && talk.hint ? handleSuggest : undefined}
        // Skips the whole talk, because the tutor only replies to words that were heard.
        onPass={() => page.handleNext()}
      />
    )
  );

  return (
    <>
      <ChatPage
        title="Luyện phản xạ"
        position={talk.question}
        questions={total_question_quantity || QUESTIONS}
        handleClose={() => {
          page.handleClose();
          trackPress(SCREEN, 'exit_deli_practice_fluency');
        }}
        report={{
          screenName: 'PRACTICE_REFLEX',
          conversationId: conversation_id,
          customAddonText: { data: conversation },
        }}
        moment={`${talk.rows.length} ${talk.isHintShown} ${talk.isReplyAwaited}`}
        rows={
          <ReflexRows
            talk={talk}
            conversation_id={conversation_id}
            improveRef={improveRef}
            handleShowImages={page.handleShowImages}
          />
        }
        footer={footer}
      />
      <PopupImproveSentences ref={improveRef} isShowHeader={false} />
      {talk.player}
    </>
  );
}

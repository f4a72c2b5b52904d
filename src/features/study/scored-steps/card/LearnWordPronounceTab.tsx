import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { NextAction, StudyStepProps } from '#/features/study/study-lessons/step';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { usePressAfter } from '#/media/record-buttons/press-after';
import type { SpeechCheckResult } from '#/media/speech/types';
import { newEventLog, trackingError } from '#/services/tracking';

import { requestSavePronounResult } from '../requests';
import { hasPassed, mayGoOn, recordingOf } from '../take/scoring';
import { useTakeFeedback } from '../take/use-take-feedback';
import type { WordRecord } from '../take/word-record';
import { useWordDetail } from '../word-detail/use-word-detail';
import { cardsOf, hasWords, scoreOf, scoresOf, type LearningCardData } from './card';
import { PronounceCard, type PronounceCardHandle } from './PronounceCard';
import { PronounceCardStack } from './PronounceCardStack';

interface Props extends Pick<
  StudyStepProps<LearningCardData>,
  'data' | 'turnPlay' | 'reportRef' | 'handleUpdateCount'
> {
  toNextModule: NextAction;
}

const KEY_CARD = 0;

/**
 * The learner hears a sentence and says it. After a weak first take, or after many takes, they are offered
 * practice cards.
 */
export function LearnWordPronounceTab({
  data: { data, lesson_detail_id, storage_host },
  turnPlay,
  toNextModule,
  reportRef,
  handleUpdateCount,
}: Props) {
  useEndStudyView('learn_word_pronounce');
  const dispatch = useDispatch();
  const feedback = useTakeFeedback();
  const detail = useWordDetail();
  const activeCard = useRef<PronounceCardHandle>(null);
  const [active, setActive] = useState(KEY_CARD);
  const [isRecording, setRecording] = useState(false);
  const [isJudging, setJudging] = useState(false);
  const [takes, setTakes] = useState<{ card: number; reply: SpeechCheckResult }[]>([]);

  const cards = cardsOf(data);
  const isKey = active === KEY_CARD;
  const repliesOf = (index: number) =>
    takes.filter(({ card }) => card === index).map(({ reply }) => reply);
  const scores = scoresOf(repliesOf(active));

  function silence() {
    activeCard.current?.handlePausePronounceWord();
    feedback.silence();
  }

  function followRecording(isOn: boolean) {
    setRecording(isOn);
    if (!isOn) return;
    newEventLog('start_record');
    silence();
    feedback.clear();
  }

  function takeReply(reply: SpeechCheckResult) {
    const user_audio = recordingOf(reply, storage_host);
    setTakes([...takes, { card: active, reply }]);
    silence();
    feedback.playBack(user_audio);
    if (!hasWords(reply)) return;

    const score = scoreOf(reply);
    feedback.judge(score);
    if (score < 1) {
      const screen_name = SCREEN_TRACKING.LEARN_WORD_PRONOUNCE_TAB;
      trackingError({ error_type: 'pronunciation_zero_score', screen_name });
    }
    if (isKey && [...scores, score].every(hasPassed)) handleUpdateCount();
    reportRef.current?.handleSetDataFromOutside({ user_audio });
    const card = {
      lesson_turn_play: turnPlay,
      // A practice card isn't a step of the lesson, so it has no step id.
      lesson_detail_id: isKey ? lesson_detail_id : undefined,
      result: reply,
      is_use_socket: false,
    };
    dispatch(requestSavePronounResult({ data: card }));
  }

  function showNextCard() {
    feedback.clear();
    setRecording(false);
    setActive(active + 1);
  }

  const practise = usePressAfter(isJudging, showNextCard);

  function nextPress() {
    silence();
    if (!isKey && active < cards.length - 1) showNextCard();
    else toNextModule(undefined, undefined, repliesOf(KEY_CARD).map(scoreOf).some(hasPassed));
  }

  function openWord(word: WordRecord, take: SpeechCheckResult) {
    silence();
    detail.open(word, recordingOf(take, storage_host));
  }

  return (
    <View style={styles.step}>
      <PronounceCardStack active={active}>
        {cards.map((card, index) => (
          <PronounceCard
            key={index}
            ref={index === active ? activeCard : undefined}
            data={card}
            replies={repliesOf(index)}
            isActiveNow={index === active}
            isRecording={isRecording}
            handleLearn={index === KEY_CARD && cards.length > 1 ? practise : undefined}
            onListen={feedback.silence}
            onPressWord={openWord}
          />
        ))}
      </PronounceCardStack>
      {/* Each card gets a new record button, so that a late take of one card can't count for the next. */}
      <MicSpeakWithStatusToast
        key={active}
        isFullWidth
        isSleep={isKey}
        word={cards[active]?.sentence_en}
        showRightComponent={mayGoOn(scores)}
        nextPress={nextPress}
        onStatusRecordingChange={followRecording}
        onChangeLoadingSpeak={setJudging}
        onRecordingComplete={takeReply}
      />
      {feedback.view}
      {detail.modal}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
});

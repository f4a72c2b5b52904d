import { Fragment, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ChatBubble } from '#/components/chat/ChatBubble';
import { ChatList, type ChatListHandle } from '#/components/chat/ChatList';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Instruction } from '#/components/steps/Instruction';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useIntro } from '#/features/study/scored-steps/take/use-intro';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useSingleAction } from '#/hooks/single-action';
import { GlobalVariable } from '#/services/global-variable';
import { ratioW } from '#/theme/scale';

import { ABOVE_THE_BAR, AnswerBar } from '../../components/AnswerBar';
import { openingAudio, OwnerRow, TUTOR } from '../../components/messages';
import { useChatVoice } from '../../components/use-chat-voice';
import { useHint } from '../../components/use-hint';
import { spokenWords, type WordMapping } from '../../hidden-words/sentence';
import { ArrayTextPracticeSpeak } from './ArrayTextPracticeSpeak';
import { ItemTypeQuestion, type QnaChatItem } from './ItemTypeQuestion';
import { handleFormatData, scoreAnswer, STEP } from './practice';
import { ReplyPlayer } from './ReplyPlayer';
import { shownStep, type Replies, type Reply, type Try } from './tries';
import { useTries } from './use-tries';

export interface ExtendIdeaQnaData extends Replies {
  description?: string;
  messages?: QnaChatItem[];
  intro_audio?: string;
  /** The recording of the model answer. */
  sentence_audio?: string;
  lumora_avatar?: string;
  /** The sentences of the answer. Their key words are between "<hide>" and "</hide>". */
  sentences?: string[];
  linking_word?: string;
  word_mapping?: WordMapping;
}

interface Props extends Pick<StudyStepProps, 'lesson_id' | 'turnPlay' | 'isLastLesson'> {
  dataProp: StepRecord<ExtendIdeaQnaData>;
  toNextModule: () => void;
}

/** How long the hint stays, in milliseconds: enough to read the answer once. */
const HINT_TIME = 3000;
/** Milliseconds until new rows have their final size, and the chat can scroll to its end. */
const SCROLL_AFTER = 500;

const itemOf = ({ text, audio }: Reply): QnaChatItem => ({
  type: 'text',
  owner: TUTOR,
  content: text,
  audio,
  translate: true,
});

/**
 * The tutor asks a question, and the learner answers in linked sentences. After each wrong answer, more
 * letters of the sentences are shown.
 */
export function AnswerByPictures({
  dataProp,
  lesson_id,
  turnPlay,
  isLastLesson,
  toNextModule,
}: Props) {
  const { data, lesson_detail_id } = dataProp;
  const { messages = [], word_mapping } = data;
  const sentencesFormat = handleFormatData(data.sentences, data.linking_word);

  useEndStudyView('answer_by_pictures');
  const dispatch = useDispatch();
  const { singleAction } = useSingleAction();
  const hint = useHint(HINT_TIME);
  const [tries, hear] = useTries({
    ids: { lesson_id, lesson_detail_id, lesson_turn_play: turnPlay },
    replies: data,
    scoreOf: (text) => scoreAnswer(sentencesFormat, spokenWords(text, word_mapping)),
    showHint: hint.showHint,
  });
  const { past, current } = tries;

  const chat = useRef<ChatListHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => chat.current?.scrollToEnd(), SCROLL_AFTER);
    return () => clearTimeout(timer);
  }, [past.length]);

  const opening = useIntro(openingAudio(data.intro_audio, messages, data.sentence_audio));
  const voice = useChatVoice();
  /**
   * The number of replies when the learner last played another sound or left the step. Only later replies
   * play automatically.
   */
  const [silencedAt, setSilencedAt] = useState<number>();
  const hasBegun = useRef(false);
  const [mic, setMic] = useState<{ isOn: boolean; caption?: string }>({ isOn: false });
  // The record button disappears when the tutor's last reply comes, without reporting that the recording has
  // ended. So `mic.isOn` alone may be out of date.
  const isRecording = mic.isOn && !!current;

  function handleChangeStatusRecord(isOn: boolean) {
    setMic({ isOn, caption: isOn && !GlobalVariable.asrOffline ? ' ...' : undefined });
    if (!isOn) return;
    if (!hasBegun.current) dispatch(updateLessonLearn({ data: { lesson_id } }));
    hasBegun.current = true;
    opening.stop();
    voice.stop();
    // Hiding the hint lets the previous answer be scored before the new one comes.
    if (current?.step === STEP.CHECK) hint.hideHint();
  }

  function playBubble(audio: string) {
    if (isRecording) return;
    setSilencedAt(past.length);
    voice.play(audio, opening.isPlaying ? data.sentence_audio : undefined);
    opening.stop();
  }

  function nextPress() {
    setSilencedAt(past.length);
    voice.stop();
    toNextModule();
  }

  if (!messages.length && !data.sentences) return <NextQuestion onNext={toNextModule} />;

  const drawItem = (item: QnaChatItem, key?: number) => (
    <OwnerRow key={key} owner={item.owner} tutorAvatar={data.lumora_avatar}>
      {item.type === 'image' ? (
        <GlobalImage
          source={{ uri: item.content }}
          alt=""
          contentFit="contain"
          style={styles.picture}
        />
      ) : (
        <ItemTypeQuestion item={item} onPlay={playBubble} />
      )}
    </OwnerRow>
  );

  const answers: Try[] = current
    ? [...past, { ...current, step: shownStep(tries, hint.showHint) }]
    : past;

  return (
    <View style={styles.step}>
      <Instruction text={data.description} style={styles.header} />
      <ChatList ref={chat} followsEnd={false} contentStyle={styles.chat}>
        {messages.filter(({ type }) => type === 'text' || type === 'image').map(drawItem)}
        {answers.map(({ step, textsSpoken, reply }, index) => (
          <Fragment key={index}>
            <OwnerRow>
              <ChatBubble side="learner">
                <ArrayTextPracticeSpeak
                  sentencesFormat={sentencesFormat}
                  step={step}
                  textsSpoken={textsSpoken}
                  wordMapping={word_mapping}
                />
              </ChatBubble>
            </OwnerRow>
            {reply && drawItem(itemOf(reply))}
          </Fragment>
        ))}
      </ChatList>
      {current ? (
        <AnswerBar
          hint={hint}
          caption={mic.caption}
          onStatusRecordingChange={handleChangeStatusRecord}
          onTake={({ message }) => hear(message)}
        />
      ) : (
        <GlobalButton
          isLinear
          text={isLastLesson ? 'HOÀN THÀNH' : 'TIẾP TỤC'}
          containerStyle={styles.finish}
          onPress={() => singleAction(nextPress)}
        />
      )}

      {opening.player}
      <ReplyPlayer
        key={past.length}
        audioUrl={past.at(-1)?.reply?.audio}
        isCutOff={isRecording || silencedAt === past.length}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  header: { marginTop: ratioW(16), marginBottom: ratioW(6) },
  chat: { paddingBottom: ABOVE_THE_BAR },
  picture: { width: ratioW(252), height: ratioW(140), borderRadius: ratioW(16) },
  finish: { alignSelf: 'center', marginTop: ratioW(8), marginBottom: STEP_FOOT },
});

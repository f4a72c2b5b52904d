/*
 * Shows the word bank in four setups: sentences that follow one another with automatic checks, a
 * check on request, words with their own style, and a finished answer for review. The parent of
 * each `DragDrop` holds only what surrounds it, such as the result text, and learns about the
 * answer through callbacks. To start a bank again, the examples change either its words or its
 * `key`. Each `words` list ends with "remove", which is in none of the right answers.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { DragDrop } from './DragDrop';
import { Lines, type AnswerLines, type LinesHandle } from './Lines';
import { Word } from './Word';

/** Example sentences. The word bank shows the `words` in this order. */
const SENTENCES = [
  {
    meaning: 'Tôi thường uống cà phê vào buổi sáng.',
    right: ['I', 'usually', 'have', 'coffee', 'in the', 'morning'],
    words: ['coffee', 'morning', 'I', 'in the', 'have', 'usually', 'remove'],
  },
  {
    meaning: 'Càng đọc nhiều, bạn càng học được nhiều.',
    right: ['The', 'more', 'you', 'read,', 'the', 'more', 'you', 'learn.'],
    words: ['you', 'learn.', 'more', 'the', 'read,', 'you', 'more', 'The', 'remove'],
  },
  {
    meaning: 'Tôi rất mong sớm nhận được hồi âm của bạn về chuyến đi.',
    right: [
      "I'm really looking forward to hearing from you soon",
      'about',
      'the trip we',
      'planned together',
    ],
    words: [
      'planned together',
      'about',
      "I'm really looking forward to hearing from you soon",
      'the trip we',
      'remove',
    ],
  },
  {
    meaning: 'Hãy gọi lại cho tôi sớm nhất có thể khi bạn về đến nhà.',
    right: ['Please call me', 'back', 'as soon as it suits you', 'when you get home.'],
    words: ['as soon as it suits you', 'Please call me', 'when you get home.', 'back', 'remove'],
  },
  {
    meaning: 'Nếu tôi là bạn thì tôi đã không nói gì với anh ấy.',
    right: ['If', 'I', 'were', 'you,', 'I', "wouldn't", 'have', 'told', 'him', 'anything.'],
    words: [
      'him',
      'I',
      'have',
      'you,',
      'If',
      'told',
      'anything.',
      'were',
      "wouldn't",
      'I',
      'remove',
    ],
  },
  { meaning: 'Tuyệt vời!', right: ['Congratulations!'], words: ['Congratulations!', 'remove'] },
];

/**
 * The smaller examples share this answer area. It passes no ref and no `handlerInit`, so no
 * message is shown in it.
 */
const panel = (lines: AnswerLines) => (
  <Lines {...lines} bgColor={CommonColors.white1} containerStyle={styles.panel} />
);

export default function DragDropDemo() {
  const [turn, setTurn] = useState(0);
  // The remainder keeps the index in range: with six sentences, turn 5 shows the last one and turn
  // 6 the first again. The new words also change the key inside `DragDrop`, which discards the old
  // answer.
  const { meaning, words, right } = SENTENCES[turn % SENTENCES.length]!;
  // `handlerInit` may use this ref, because React attaches handles before it runs the effect that
  // calls `handlerInit`. The hint then hides after 2500 ms, or earlier through `onClick`.
  const lines = useRef<LinesHandle>(null);
  const [result, setResult] = useState('');
  // Serves both the button and a right answer. Two calls from the same render move on by only one
  // sentence, since both count from the same `turn`.
  const next = () => {
    setTurn(turn + 1);
    setResult('');
  };
  return (
    <>
      <Text size={20} weight="semibold" style={styles.meaning}>
        {meaning}
      </Text>
      <DragDrop
        words={words}
        rightAnswers={right}
        renderLines={(area) => (
          <Lines
            {...area}
            ref={lines}
            duration={2500}
            bgColor={CommonColors.white1}
            containerStyle={styles.panel}
            lineStyle={styles.line}
            handlerInit={() =>
              lines.current?.handleShow(
                'Chạm hoặc kéo từng từ nhé!',
                <Image source={Images.icon1_head} style={styles.face} />,
              )
            }
          />
        )}
        showToast={(isRight) => setResult(isRight ? 'Chính xác!' : 'Chưa đúng, thử lại nhé!')}
        onClick={() => {
          // The old result and the hint go together, so that neither stays beside an answer that
          // is changing.
          setResult('');
          lines.current?.handleHide();
        }}
        handleNext={next}
      />
      <Text style={styles.result}>{result}</Text>
      <GlobalButton isLinear text="Câu khác" containerStyle={styles.button} onPress={next} />
      <OnRequest />
      <OwnChips />
      <Review />
    </>
  );
}

/**
 * One button has two roles. While `isSubmit` is false, it asks for a check and is enabled only for
 * a full answer. Afterwards it starts a new attempt. The outcome arrives through `handleNext` or
 * `isFail`, and both only set the text.
 */
function OnRequest() {
  const [attempt, setAttempt] = useState(0);
  // Follows the bank's callbacks. It stays true after a check, which keeps the button enabled for
  // the new attempt.
  const [isFull, setFull] = useState(false);
  const [isSubmit, setSubmit] = useState(false);
  const [result, setResult] = useState('');
  return (
    <>
      <Text weight="semibold" style={styles.label}>
        Chỉ kiểm tra khi bấm nút. {result}
      </Text>
      <DragDrop
        key={attempt}
        words={['are', 'you', 'How', 'remove']}
        rightAnswers={['How', 'are', 'you']}
        autoCheck={false}
        isSubmit={isSubmit}
        renderLines={panel}
        renderPlaceholder={null}
        handleFullAnser={() => setFull(true)}
        handleInActive={() => setFull(false)}
        handleNext={() => setResult('Đúng rồi')}
        isFail={() => setResult('Chưa đúng')}
      />
      <GlobalButton
        isLinear
        text={isSubmit ? 'Làm lại' : 'Kiểm tra'}
        disabled={!isFull}
        containerStyle={styles.button}
        onPress={() => {
          setSubmit(!isSubmit);
          // `isSubmit` still has the value from before this press. The first press finds false and
          // ends here, with the check requested. The second finds true and goes on to reset the
          // example.
          if (!isSubmit) return;
          // The words are the same in each attempt, so the key inside `DragDrop` wouldn't change.
          // Only this new key empties the answer.
          setAttempt(attempt + 1);
          // The full answer went away with the old bank, so the button has to wait for the next
          // one.
          setFull(false);
          setResult('');
        }}
      />
    </>
  );
}

/**
 * There are no right answers here, so `autoCheck` is off. `renderWord` sets only the look of a
 * word and passes no text.
 */
function OwnChips() {
  return (
    <>
      <Text weight="semibold" style={styles.label}>
        Từ có kiểu riêng
      </Text>
      <DragDrop
        words={['tea', 'like', 'I', 'remove']}
        autoCheck={false}
        renderLines={panel}
        renderWord={() => <Word containerStyle={styles.chip} textStyle={Fonts.BeVietnamProBold} />}
      />
    </>
  );
}

/**
 * In `selected`, `id` is the word's index in `words` and `order` its place in the answer. "late"
 * has id 0 and order 3, so it stands last. Compared with the right answer, "Better" and "than" are
 * in their places, while "never" and "late" are swapped.
 */
function Review() {
  // Used only as a key. A new value mounts the bank again, which replays the review from the old
  // answer.
  const [round, setRound] = useState(0);
  return (
    <>
      <Text weight="semibold" style={styles.label}>
        Xem lại câu đã làm
      </Text>
      <DragDrop
        key={round}
        words={['late', 'Better', 'never', 'than', 'remove']}
        rightAnswers={['Better', 'late', 'than', 'never']}
        isShowResult
        selected={[
          { word: 'Better', order: 0, id: 1 },
          { word: 'never', order: 1, id: 2 },
          { word: 'than', order: 2, id: 3 },
          { word: 'late', order: 3, id: 0 },
        ]}
        renderLines={panel}
      />
      <GlobalButton
        isLinear
        text="Xem lần nữa"
        containerStyle={styles.button}
        onPress={() => setRound(round + 1)}
      />
    </>
  );
}

/**
 * The `minHeight` of `result` keeps room for the text while it is empty, so the button below
 * doesn't jump when a result appears.
 */
const styles = StyleSheet.create({
  meaning: { textAlign: 'center' },
  panel: { borderRadius: ratioW(24) },
  line: { borderBottomWidth: 1, borderColor: CommonColors.border },
  face: { width: ratioW(40), height: ratioW(40), resizeMode: 'contain' },
  result: { textAlign: 'center', minHeight: ratioW(20) },
  chip: { backgroundColor: CommonColors.yellow6 },
  label: { marginTop: ratioW(24) },
  button: { alignSelf: 'center' },
});

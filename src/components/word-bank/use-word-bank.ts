import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { scheduleOnUI } from 'react-native-worklets';

import { isInPlace } from '#/components/sentences/in-place';

import { answeredWords, isRightAnswer } from './answer';
import { makeBank, type BankLayout } from './make-bank';
import type { Box } from './measure-row';
import { lock, place, sendBack, type Move } from './moves';
import type { WordBankProps } from './props';
import { useAnswerCheck } from './use-answer-check';
import { useReview } from './use-review';
import { useSendHome } from './use-send-home';

/** The state of a word bank. It follows the words, which move on the UI thread, and checks the answer. */
export function useWordBank({
  ref,
  words,
  rightAnswers = [],
  sizes,
  autoCheck = true,
  isSubmit,
  isShowResult = null,
  selected = [],
  onReady,
  onClick,
  handleInActive,
  onMoveEnd,
  handleFullAnser,
  showToast,
  handleNext,
  isFail,
}: WordBankProps) {
  const [layout, setLayout] = useState<BankLayout | null>(null);
  const bank = layout?.bank;
  const texts = words.slice(0, -1);
  const isReview = isShowResult === true;

  const [orders, setOrders] = useState<readonly number[]>([]);
  // The latest `orders`, for callbacks that may run before the next render.
  const latest = useRef(orders);
  const getAnswer = () => answeredWords(texts, latest.current);

  const home = useSendHome((index) => bank && scheduleOnUI(sendBack, bank, index));
  const check = useAnswerCheck({
    isSubmit,
    isRight: () => isRightAnswer(getAnswer(), rightAnswers),
    showToast,
    handleNext,
    isFail,
    onReset() {
      // Unlock the bank right now, because the first word goes back to it before the next render.
      if (bank) scheduleOnUI(lock, bank, false);
      home.start(texts.length);
    },
  });

  function enter() {
    onClick?.();
    if (getAnswer().length < texts.length) return;
    handleFullAnser?.();
    if (autoCheck && isShowResult === null) check.start();
  }
  function leave() {
    check.cancel();
    handleInActive?.();
  }
  function follow(next: readonly number[], move?: Move) {
    latest.current = next;
    setOrders(next);
    if (!move) return;
    const { index, wasPlaced, isDragged } = move;
    home.leave(index);
    const isPlaced = next[index]! >= 0;
    if (isPlaced !== wasPlaced) (isPlaced ? enter : leave)();
    if (isDragged) onMoveEnd?.(index);
  }
  const onChange = useRef(follow);
  useEffect(() => {
    onChange.current = follow;
  });

  const isLocked = check.isLocked || isReview;
  useEffect(() => {
    if (bank) scheduleOnUI(lock, bank, isLocked);
  }, [bank, isLocked]);

  const ready = useEffectEvent((isReady: boolean) => onReady?.(isReady));
  useEffect(() => ready(!!layout), [layout]);

  const setIndexAnswer = useReview(isReview ? bank : undefined, texts, rightAnswers, selected);

  useImperativeHandle(ref, () => ({
    getAnsweredWords: getAnswer,
    getWords: () => ({
      answered: getAnswer().map(({ word }) => word),
      bank: words.filter((_, index) => (latest.current[index] ?? -1) < 0),
    }),
    getOffsets: () => [...latest.current],
    setOffsets: (next) => bank && scheduleOnUI(place, bank, next),
    getLayout: () => layout,
    setLayout(next) {
      if (!next) latest.current = [];
      setLayout(next);
    },
    setIndexAnswer,
  }));

  const isResultShown = check.isResultShown || (isReview && orders.some((order) => order >= 0));
  return {
    layout,
    isLocked,
    isReview,
    words: texts.map((text, index) => {
      const order = orders[index] ?? -1;
      /** Absent until there is a result. */
      const isRight = isResultShown ? isInPlace(text, order, rightAnswers) : undefined;
      return { text, order, isRight };
    }),
    measure(boxes: Box[], containerWidth: number) {
      // The answer is kept when the bank is measured again after a resize.
      const kept = boxes.map((_, index) => latest.current[index] ?? -1);
      const measured = makeBank(boxes, containerWidth, sizes, (next, move) =>
        onChange.current(next, move),
      );
      scheduleOnUI(place, measured.bank, kept);
      follow(kept);
      setLayout(measured);
    },
    measureAgain() {
      home.stop();
      setLayout(null);
    },
  };
}

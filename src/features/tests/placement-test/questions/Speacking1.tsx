import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { QuestionFrame } from '#/features/tests/stage-test/parts/QuestionFrame';
import { GlobalMic } from '#/media/mic-bars/GlobalMic';
import { ratioW } from '#/theme/scale';

import { ModalTipLevelTest, type ModalTipLevelTestHandle } from '../entry/ModalTipLevelTest';
import type { LevelTestTabProps } from '../records';
import { useSpokenTries } from './use-spoken-tries';
import { wayOn } from './way-on';

const TOAST_TIME = 1500;

/**
 * A sentence that the learner says aloud. After the last one, a strong learner is told that harder questions
 * follow. @public
 */
export function Speacking1(test: LevelTestTabProps) {
  const { data, isComplete, isShowPopUp, onSubmit } = test;
  const { question_id, type, description, question = '' } = data;
  const toast = useRef<GlobalSmallToastHandle>(null);
  const tip = useRef<ModalTipLevelTestHandle>(null);
  const { score, mayGoOn, isBusy, mic } = useSpokenTries(question, (text, face) =>
    toast.current?.handleShow(text, reaction(text, face).icon),
  );

  const submit = () => onSubmit({ question_id, type, scored: score });
  async function saveData() {
    if (isComplete && isShowPopUp) tip.current?.handleShow();
    else submit();
    return true;
  }

  return (
    <>
      <QuestionFrame
        step={{
          ...wayOn(test),
          data: { question_id },
          isFinish: isComplete && !isShowPopUp,
          saveData,
        }}
        answer={mayGoOn && !isBusy ? () => ({ fields: {}, isRight: false }) : undefined}
        caption={description}
        question={question}
        toast={<GlobalSmallToast ref={toast} typeToast={3} duration={TOAST_TIME} />}
        footerStyle={!mayGoOn && !isBusy && styles.hidden}
      >
        <View style={styles.mic}>
          <GlobalMic {...mic} />
        </View>
      </QuestionFrame>
      <ModalTipLevelTest ref={tip} handleOnPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  mic: { alignItems: 'center', paddingVertical: ratioW(8) },
  hidden: { opacity: 0 },
});

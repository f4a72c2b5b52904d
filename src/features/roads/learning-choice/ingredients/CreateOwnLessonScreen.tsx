import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { useStayInApp } from '#/components/stay-in-app';
import { SCREEN_NAME } from '#/constants/route-names';
import type {
  LearningChoiceOption,
  LearningChoiceStep,
} from '#/features/course/learning-plans/records';
import { requestLearningChoiceOptions } from '#/features/course/learning-plans/requests';
import { useGoHome } from '#/features/course/retention/hand-over';
import { useDueEvent } from '#/hooks/due-event';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { clipped } from '#/platform/drawing/clipped';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { ratioW } from '#/theme/scale';

import { GladFace } from '../GladFace';
import { PageTop } from '../PageTop';
import { Arm } from './Arm';
import { cook, DUE, START, type Side } from './cooking';
import { OptionList } from './OptionList';
import { Pan } from './Pan';

/**
 * The number of questions whose options the mascot holds out in its two arms. The later questions show a
 * list.
 */
const HELD = 2;
const SIDES = ['left', 'right'] as const;

const nameOf = (step: number) => `custom_op_${step + 1}`;

/** Asks one question after another and collects the answers. */
function useCooking(steps: LearningChoiceStep[] | undefined) {
  const [cooking, send] = useReducer(cook, START);
  const { step, phase, choices } = cooking;
  useDueEvent(steps && DUE[phase], send);

  useEffect(() => trackingScreen(nameOf(step)), [step]);
  useEffect(() => {
    const choice = choices.at(-1);
    if (!choice) return;
    trackPress(nameOf(choices.length - 1), 'choose', choice.place);
  }, [choices]);

  function choose(option: LearningChoiceOption, place: number, side: Side, from: View | null) {
    const { type } = steps![step]!;
    send({ answer: { type, choice_answer: option.choice_answer }, side, place, from });
  }
  return { ...cooking, choose };
}

/** Asks the four questions from which a plan is made. After each answer, an ingredient flies into a pan. */
function CreateOwnLessonScreen() {
  const { reply: steps, frame } = useReply(requestLearningChoiceOptions, undefined);
  const { step, phase, choices, choose } = useCooking(steps);
  const { onGoHome } = useGoHome();
  const leave = useLeaveOnce((go: () => void) => go());

  useLeadOn(phase === 'done', () =>
    leave(() =>
      replace(SCREEN_NAME.COOK_LOADING_SCREEN, { answer: choices.map(({ answer }) => answer) }),
    ),
  );
  function close() {
    trackPress(nameOf(step), 'exit');
    leave(onGoHome);
  }
  useStayInApp(close);

  const question = steps?.[step];
  const side = choices.at(-1)?.side;
  const isTaken = phase === 'adding' || phase === 'done';
  const isShut = phase !== 'choosing';
  const held = step < HELD ? question?.options : undefined;

  return (
    <View style={[styles.screen, clipped, !question && styles.aboveFace]}>
      <GladFace joys={choices.length} />
      <PageTop
        title={isTaken ? undefined : question?.title}
        text={isTaken ? 'Đã thêm vào bài học!' : question?.text}
        onClose={close}
      />
      <ScreenContent {...frame} onLeave={close}>
        {question && (
          <>
            <View style={styles.table}>
              <View style={styles.arms}>
                {SIDES.map((each, index) => (
                  <Arm
                    key={each}
                    side={each}
                    option={held?.[index]}
                    isAway={isTaken && side !== each}
                    isTaken={isTaken && side === each}
                    disabled={isShut}
                    onTake={(option, from) => choose(option, index + 1, each, from)}
                  />
                ))}
              </View>
              {!held && (
                <OptionList
                  key={step}
                  question={question}
                  from={side === 'left' ? 'right' : 'left'}
                  isTaken={isTaken}
                  disabled={isShut}
                  onTake={(option, place, from) => choose(option, place, 'right', from)}
                />
              )}
            </View>
            <Pan choices={choices} />
          </>
        )}
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN, CreateOwnLessonScreen);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  /** While there is no question, keeps the loader or the error message above the mascot. */
  aboveFace: { paddingBottom: ratioW(350) },
  table: { flex: 1, paddingTop: ratioW(16) },
  arms: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
});

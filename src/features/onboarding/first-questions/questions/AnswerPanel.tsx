import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { leaveScreen, WayOut } from '#/components/ScreenContent';
import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import { ratioH } from '#/theme/scale';

import { FadeIn } from './FadeIn';
import { NameField } from './NameField';
import { currentQuestion, offeredTo, type Flow } from './question-flow';
import { QuestionItem } from './QuestionItem';
import { SelectDetailItem } from './SelectDetailItem';
import { SelectItem } from './SelectItem';
import { WelcomeItem } from './WelcomeItem';

interface Props {
  flow: Flow;
  onStart: () => void;
  onType: (name: string) => void;
  onAnswer: (value: string) => void;
  /** Continues with this value, but doesn't report an answer to analytics. */
  onSkip: (value: string) => void;
}

/**
 * The widget with which the learner answers the current question. It appears once the question has been
 * asked. Only the field for the name is there from the start.
 */
export function AnswerPanel({ flow, onStart, onType, onAnswer, onSkip }: Props) {
  const { answers, phase } = flow;
  const { type, data } = currentQuestion(flow) ?? {};

  if (type === ONBOARD_TYPE.TYPE_USERNAME) {
    return (
      <NameField
        isReady={!!answers.name}
        onType={onType}
        onPressNext={() => onAnswer(answers.name)}
        onPressDone={() => onSkip(answers.name)}
      />
    );
  }
  if (phase !== 'widget') return null;

  const choices = data?.answers ?? [];
  // Lets the learner continue if a question has no answers to choose from.
  const goOn = (
    <FadeIn style={styles.alone}>
      <GlobalButton isLinear text="Tiếp tục" onPress={() => onSkip('')} />
    </FadeIn>
  );
  switch (type) {
    case ONBOARD_TYPE.TYPE_START:
      return <WelcomeItem data={data} nextAction={onStart} />;
    case ONBOARD_TYPE.TYPE_AGE:
    case ONBOARD_TYPE.TYPE_IMPORTANCE:
    case ONBOARD_TYPE.TYPE_SOURCE:
    case ONBOARD_TYPE.TYPE_LEVEL:
      return choices.length ? <QuestionItem data={choices} onNext={onAnswer} /> : goOn;
    case ONBOARD_TYPE.TYPE_MOTIVATION:
      return offeredTo(answers.age, choices).length ? (
        <SelectItem data={choices} age={answers.age} onNext={onAnswer} />
      ) : (
        goOn
      );
    case ONBOARD_TYPE.TYPE_PERSONALIZED_TOPIC:
      // Learners don't normally get this far. There are no topics to choose from, so they can only leave.
      return (
        <>
          <SelectDetailItem data={[]} onNext={onAnswer} />
          <WayOut onLeave={leaveScreen} />
        </>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  alone: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: ratioH(44) },
});

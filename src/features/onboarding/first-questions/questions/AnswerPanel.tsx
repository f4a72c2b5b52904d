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
  /** Goes on with this value, without telling analytics of an answer. */
  onSkip: (value: string) => void;
}

/** What answers the current question. All but the field for a name wait until it has been asked. */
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
  // A question without any answers to choose from must not stop the learner.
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
      // The topics to pick from don't exist yet: all that is left is the way out.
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

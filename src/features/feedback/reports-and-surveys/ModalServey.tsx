import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';

import { reportProblem } from '#/services/problems';
import { ratioH } from '#/theme/scale';

import { sendReport } from './send-report';
import { DescriptionBox } from './sheet/DescriptionBox';
import { FeedbackSheet, SendButton } from './sheet/FeedbackSheet';
import { useIssueOptions } from './sheet/issue-options';
import { OptionList } from './sheet/OptionList';
import { SheetLink } from './sheet/SheetLink';
import { asksForFreeText, markAnswered, thankFor, titleOf, type Survey } from './surveys';

export interface ModalServeyHandle {
  /**
   * Opens the sheet. `leaving` is for a learner who is already on their way out: the link at the bottom then
   * calls `handleCloseModal` instead of `onStay`.
   */
  collapse(leaving?: boolean): void;
  /** Closes the sheet, and then calls `handleCloseModal`. */
  handleClose(): void;
}

export interface ModalServeyProps extends Survey {
  ref?: Ref<ModalServeyHandle>;
  /** Called when the sheet has closed and the learner leaves. */
  handleCloseModal?: () => void;
  hideNext?: boolean;
  /** Called when the sheet has closed and the learner stays. */
  onStay?: () => void;
}

type Ending = 'leave' | 'stay';

/** How long to wait for the sheet to close, in milliseconds. */
const GONE_AFTER = 500;

/** The sheet that asks why the learner leaves a lesson, or what they think of a feature. @public */
export function ModalServey({
  ref,
  handleCloseModal,
  hideNext,
  onStay,
  ...survey
}: ModalServeyProps) {
  const [phase, setPhase] = useState<'hidden' | 'open' | Ending>('hidden');
  const [chosen, setChosen] = useState<string[]>([]);
  const [description, setDescription] = useState('');
  const linkEnding = useRef<Ending>('stay');
  const { options, isLoading, load } = useIssueOptions();
  const dispatch = useDispatch();
  const origin = { feature: survey.feature, screen: survey.screenName };

  const loadIfMissing = useEffectEvent(() => {
    if (!options) load(origin);
  });
  const end = useEffectEvent((ending: Ending) => {
    setPhase('hidden');
    const goOn = ending === 'leave' ? handleCloseModal : onStay;
    try {
      if (goOn) goOn();
    } catch (error) {
      reportProblem('survey', error);
    }
  });
  useEffect(() => {
    if (phase === 'open') loadIfMissing();
    if (phase === 'open' || phase === 'hidden') return undefined;
    const timer = setTimeout(() => end(phase), GONE_AFTER);
    return () => clearTimeout(timer);
  }, [phase]);

  function hide(ending: Ending) {
    Keyboard.dismiss();
    setPhase(ending);
  }

  useImperativeHandle(ref, () => ({
    collapse(leaving = false) {
      linkEnding.current = leaving ? 'leave' : 'stay';
      // The old answer is cleared here, and not when the sheet closes. Otherwise the text box would turn
      // back into the list while the sheet slides away.
      setChosen([]);
      setDescription('');
      setPhase('open');
    },
    handleClose: () => hide('leave'),
  }));

  const toggle = (option: string) =>
    setChosen(
      chosen.includes(option) ? chosen.filter((other) => other !== option) : [...chosen, option],
    );

  function send() {
    if (phase !== 'open') return;
    sendReport({ kind: 'survey', ...origin, issues: chosen, description }, () => thankFor(survey));
    markAnswered(survey, dispatch).catch(() => {});
    hide('leave');
  }

  const isFreeText = asksForFreeText(chosen);
  return (
    <FeedbackSheet
      visible={phase === 'open'}
      setVisible={() => hide('stay')}
      icon="message"
      title={titleOf(survey, chosen)}
    >
      {isFreeText ? (
        <DescriptionBox
          placeholder="Ghi lý do vào đây nha"
          height={ratioH(177)}
          value={description}
          onChangeText={setDescription}
        />
      ) : (
        <OptionList
          kind="checkbox"
          options={options}
          isLoading={isLoading}
          chosen={chosen}
          onPress={toggle}
          onReload={() => load(origin)}
          // Without options, a learner who wants to leave can't send anything, so they need another way out.
          wayOut={<SheetLink text="Bỏ qua và thoát" onPress={() => hide('leave')} />}
        />
      )}
      <SendButton
        text={isFreeText ? 'Gửi và thoát' : 'Gửi khảo sát'}
        disabled={chosen.length === 0}
        onPress={send}
      />
      {!hideNext && <SheetLink text="Tiếp tục học" onPress={() => hide(linkEnding.current)} />}
    </FeedbackSheet>
  );
}

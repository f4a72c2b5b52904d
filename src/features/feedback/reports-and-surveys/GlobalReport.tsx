import {
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type Ref,
} from 'react';
import { Keyboard } from 'react-native';

import { showFailure } from '#/components/toasts/show-failure';
import { useOneAtATime } from '#/hooks/one-at-a-time';
import { ratioH } from '#/theme/scale';

import type { Problem } from './issue-report-form';
import { addonOf, hasSameOptions, isSameStep, type ReportSubject } from './problem-report';
import { sendReport } from './send-report';
import { DescriptionBox } from './sheet/DescriptionBox';
import { FeedbackSheet, SendButton } from './sheet/FeedbackSheet';
import { useIssueOptions, type IssueRequest } from './sheet/issue-options';
import { OptionList } from './sheet/OptionList';

export interface GlobalReportHandle {
  /** Opens the sheet. */
  collapse(): void;
  handleClose(): void;
  /** Keeps the learner's last take for the next report. */
  handleSetDataFromOutside(record: { user_audio?: string }): void;
}

/**
 * Loads the list of problems and sends the reports, in place of the app's own requests. With a desk, the
 * sheet stays open until the report has been sent.
 */
export interface ReportDesk {
  getOptions: IssueRequest;
  /** Rejects if the report can't be sent. */
  send: (problem: Problem) => Promise<unknown>;
}

export interface GlobalReportProps extends ReportSubject {
  ref?: Ref<GlobalReportHandle>;
  /** The address of the screenshot, or a ref with the address. */
  imageUri?: string | { current?: string | null };
  /** Set if the reports don't go to the app's own server. */
  desk?: ReportDesk;
}

const HEIGHT = ratioH(688);
/**
 * How far the sheet must be dragged down to close. This is about half its height, so that it doesn't close
 * by accident while the learner is writing.
 */
const CLOSING_DRAG = ratioH(360);

/** The sheet on which the learner reports a problem with the screen below it. */
export function GlobalReport({ ref, imageUri, desk, ...current }: GlobalReportProps) {
  const [isOpen, setOpen] = useState(false);
  const [issue, setIssue] = useState<string>();
  const [description, setDescription] = useState('');
  const { options, isLoading, load } = useIssueOptions(desk?.getOptions);
  const [run, running] = useOneAtATime<'send'>();

  /** The learner's last take, and the step in which it was recorded. */
  const take = useRef<{ audio?: string; step: ReportSubject }>({ step: {} });

  // What the report is about. It is set when the sheet opens, so that it matches the screenshot. The screen
  // may change below the sheet, for example in a club game with other people.
  const subject = useRef<ReportSubject & { audio?: string }>({});
  const loadOptions = () =>
    load({ feature: subject.current.feature, screen: subject.current.screenName });

  function startOver() {
    setIssue(undefined);
    setDescription('');
  }

  const takeSubject = useEffectEvent(() => {
    const before = subject.current;
    const dataChat = current.dataChat ?? before.dataChat;
    const { audio, step } = take.current;
    subject.current = {
      ...current,
      dataChat,
      audio: isSameStep(step, current) ? audio : undefined,
    };
    if (options && hasSameOptions(before, current)) return;
    startOver();
    loadOptions();
  });
  useLayoutEffect(() => {
    if (isOpen) takeSubject();
  }, [isOpen]);

  function handleClose() {
    Keyboard.dismiss();
    setOpen(false);
  }

  useImperativeHandle(ref, () => ({
    collapse: () => setOpen(true),
    handleClose,
    handleSetDataFromOutside(record) {
      if (Object.keys(record ?? {}).length > 0) {
        take.current = { audio: record.user_audio, step: current };
      }
    },
  }));

  function finish() {
    handleClose();
    startOver();
  }

  function describe(text: string) {
    setDescription(text);
    // If the learner has chosen no option, the last one is ticked. It is always the one for other problems.
    setIssue(issue ?? options?.at(-1));
  }

  function send() {
    if (issue === undefined) return;
    const { screenName, feature, audio } = subject.current;
    const problem = {
      screen: screenName,
      feature,
      issue,
      description,
      screenShot: typeof imageUri === 'string' ? imageUri : imageUri?.current,
    };
    if (desk) {
      void run('send', () => desk.send(problem).then(finish, showFailure));
      return;
    }
    sendReport({ kind: 'problem', ...problem, audio, addon: addonOf(subject.current) });
    finish();
  }

  return (
    <FeedbackSheet
      visible={isOpen}
      setVisible={handleClose}
      closingDrag={CLOSING_DRAG}
      backdropOpacity={0.6}
      icon="flag"
      title="Bạn đang gặp lỗi, hãy cho chúng mình biết nhé!"
      style={{ height: HEIGHT }}
    >
      <OptionList
        kind="radio"
        options={options}
        isLoading={isLoading}
        chosen={[issue]}
        onPress={(option) => setIssue(option === issue ? undefined : option)}
        onReload={loadOptions}
      />
      <DescriptionBox
        placeholder="Bạn vui lòng mô tả chi tiết lỗi"
        height={ratioH(200)}
        value={description}
        onChangeText={describe}
      />
      <SendButton text="Gửi" disabled={issue === undefined} isLoading={!!running} onPress={send} />
    </FeedbackSheet>
  );
}

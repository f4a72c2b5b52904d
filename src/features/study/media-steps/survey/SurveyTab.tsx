import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalError } from '#/components/failures/GlobalError';
import { Icon } from '#/components/graphics/Icon';
import { BallRing } from '#/components/loaders/BallRing';
import { popupSurveyRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { useStepExit } from '#/components/steps/step-exit';
import { Text } from '#/components/Text';
import { formAddress } from '#/features/feedback/feedback/hosted-form/form-address';
import { FORM_SCRIPT, tellsSubmission } from '#/features/feedback/feedback/hosted-form/form-script';
import { useEndStudyView } from '#/features/lessons/lessons/study-view';
import { NextQuestion } from '#/features/study/study/NextQuestion';
import type { StudyStepProps } from '#/features/study/study/step';
import { useSecondsLeft } from '#/hooks/seconds-left';
import { canInjectScript, WebPage } from '#/platform/drawing/web-page';
import { isSafeAddress } from '#/services/safe-address';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

/** Seconds for which the form's thanks stay in sight. */
const THANKS = 5;

/** Beside a form that waits, the way on must not look like the form's own button. */
const QUIET = {
  containerStyle: { backgroundColor: CommonColors.white1 },
  textStyle: { color: CommonColors.text2 },
};

export interface Survey {
  link?: string;
}

type Props = Pick<
  StudyStepProps<Survey>,
  'data' | 'lesson_id' | 'lesson_detail_id' | 'turnPlay'
> & {
  toNextModule?: () => void;
};

/** A survey from a form service. The lesson goes on when it has been sent. */
export function SurveyTab({ data, lesson_id, lesson_detail_id, turnPlay, toNextModule }: Props) {
  const { link = '' } = data.data;
  const profile = useSelector(({ user }) => user.profile);
  const [address, setAddress] = useState<string>();
  const [page, setPage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isSubmitted, setSubmitted] = useState(false);
  const { paddingBottom } = useSafeAreaPadding();

  const { leave, isLeaving } = useStepExit(toNextModule);
  const goOn = () => leave({ fade: 0 });
  const secondsLeft = useSecondsLeft(THANKS, isSubmitted && !isLeaving, goOn);

  // A frame loads also in a step that is drawn ahead, and the address tells when the survey began.
  const open = useEffectEvent(() =>
    setAddress(
      formAddress(link, profile, { lesson_detail_id, lesson_id, lesson_turn_play: turnPlay }),
    ),
  );
  useEffect(() => {
    const timer = setTimeout(() => open(), 0);
    return () => clearTimeout(timer);
  }, []);

  if (!isSafeAddress(link)) {
    return (
      <>
        <Shown />
        <NextQuestion onNext={toNextModule} />
      </>
    );
  }
  return (
    <View style={styles.step}>
      <View style={styles.fill}>
        {page === 'failed' ? (
          <GlobalError handleReload={() => setPage('loading')} />
        ) : (
          address && (
            <WebPage
              url={address}
              title="Khảo sát"
              style={styles.fill}
              bridge={{
                script: FORM_SCRIPT,
                onMessage: (message) => tellsSubmission(message) && setSubmitted(true),
              }}
              // A phone may tell of a load right after its failure.
              onLoaded={() => setPage((before) => (before === 'failed' ? before : 'loaded'))}
              onFailed={() => setPage('failed')}
            />
          )
        )}
        {page === 'loading' ? <Waiting /> : <Shown />}
        {page !== 'loading' && !isSubmitted && (
          <Pressable
            label="Thoát khảo sát"
            hitSlop={hitSlop}
            style={styles.close}
            onPress={askToStay}
          >
            <Icon name="x" size={ratioW(24)} color={CommonColors.blue1} />
          </Pressable>
        )}
      </View>
      {/* Without our script, nothing may ever tell that the form has been sent. */}
      {(isSubmitted || page === 'failed' || !canInjectScript) && (
        <View style={[styles.footer, { marginBottom: paddingBottom }]}>
          {isSubmitted && (
            <Text size={14} style={styles.note}>
              {`Nhấn vào nút bên dưới để học bài mới\nhoặc sẽ tự động học tiếp sau ${secondsLeft} giây`}
            </Text>
          )}
          <GlobalButton
            text="Tiếp tục"
            {...(isSubmitted || page === 'failed' ? { isLinear: true } : QUIET)}
            onPress={goOn}
          />
        </View>
      )}
    </View>
  );
}

function askToStay() {
  popupSurveyRef.current?.setData({
    title: 'Bạn muốn thoát?',
    content: 'Khảo sát chưa kết thúc',
    right: { content: 'Tiếp tục khảo sát' },
    wrong: { content: 'Thoát ra bài học', callBack: leaveScreen },
    timer: null,
  });
  popupSurveyRef.current?.onShow();
}

/** The step counts as shown when the wait for its form is over. */
function Shown() {
  useEndStudyView('survey');
  return null;
}

const Waiting = () => (
  <View style={styles.waiting}>
    <BallRing size={ratioW(55)} color={CommonColors.jade_green} />
    <Text size={16} style={styles.note}>
      {'Đang tải khảo sát.\nBạn vui lòng chờ một chút.'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', backgroundColor: CommonColors.white },
  fill: { flex: 1 },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  close: {
    position: 'absolute',
    top: ratioW(12),
    right: ratioW(16),
    padding: ratioW(4),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  footer: {
    alignItems: 'center',
    gap: ratioW(12),
    paddingTop: ratioW(12),
    paddingBottom: ratioW(24),
  },
  note: { lineHeight: ratioW(24), textAlign: 'center' },
});

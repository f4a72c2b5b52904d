import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { BallRing } from '#/components/loaders/BallRing';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { useStepExit } from '#/components/steps/step-exit';
import { Text } from '#/components/Text';
import { useSecondsLeft } from '#/hooks/seconds-left';
import { canInjectScript, WebPage } from '#/platform/drawing/web-page';
import { WebPageRoom } from '#/platform/input/keyboard-room';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

import { formAddress } from './form-address';
import { FORM_SCRIPT, tellsSubmission } from './form-script';

/** How long the form's thank-you page stays, in seconds. */
const THANKS = 5;

/**
 * The look of the "Tiếp tục" button before the form has been sent. It must not look like the form's own
 * button.
 */
const QUIET = {
  containerStyle: { backgroundColor: CommonColors.white1 },
  textStyle: { color: CommonColors.text2 },
};

interface Props {
  /** The form's address, which must be safe to open. */
  link: string;
  /** What the survey is about. This is passed to the form. */
  about?: Parameters<typeof formAddress>[2];
  /**
   * Whether the form is a step of a lesson. If so, it has no cross while it loads, because the lesson's
   * header has a way out. If the form fails, or the app can't find out whether it has been sent, the learner
   * can continue without it.
   */
  isStep?: boolean;
  /** Called when the form has loaded or failed. */
  onShown?: () => void;
  /** Called when the learner wants to leave the form before they have sent it. */
  onClose: () => void;
  /** Called when the learner presses "Tiếp tục", or `THANKS` seconds after they have sent the form. */
  onNext?: () => void;
}

/** Shows a survey that is on another company's website. When the learner has sent it, the app continues. */
export function HostedForm({ link, about, isStep = false, onShown, onClose, onNext }: Props) {
  const profile = useSelector(({ user }) => user.profile);
  const [address, setAddress] = useState<string>();
  const [page, setPage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isSubmitted, setSubmitted] = useState(false);
  const { paddingBottom } = useSafeAreaPadding();

  const { leave, isLeaving } = useStepExit(onNext);
  const goOn = () => leave({ fade: 0 });
  const isInFront = useIsFocused();
  const secondsLeft = useSecondsLeft(THANKS, isSubmitted && isInFront && !isLeaving, goOn);

  // The address contains the time when the survey begins, so it is only made when the form is shown. A step
  // may be rendered long before that.
  const open = useEffectEvent(() => setAddress(formAddress(link, profile, about)));
  useEffect(() => {
    const timer = setTimeout(() => open(), 0);
    return () => clearTimeout(timer);
  }, []);

  function settle(outcome: 'loaded' | 'failed') {
    // Phones may report that a page has loaded right after it has failed. It must still count as failed.
    setPage((before) => (before === 'failed' ? before : outcome));
    onShown?.();
  }

  const canPass = isStep && (page === 'failed' || !canInjectScript);
  return (
    <WebPageRoom style={styles.screen}>
      <View style={styles.fill}>
        {page === 'failed' ? (
          <ScreenContent
            isFailed
            // A step needs no way out here, because the lesson's header has one.
            hasWayOut={!isStep}
            onReload={() => setPage('loading')}
            onLeave={onClose}
          />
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
              onLoaded={() => settle('loaded')}
              onFailed={() => settle('failed')}
            />
          )
        )}
        {page === 'loading' && <Waiting />}
        {!isSubmitted && !(isStep && page === 'loading') && (
          <Pressable
            label="Thoát khảo sát"
            hitSlop={hitSlop}
            style={styles.close}
            onPress={onClose}
          >
            <Icon name="x" size={ratioW(24)} color={CommonColors.blue1} />
          </Pressable>
        )}
      </View>
      {(isSubmitted || canPass) && (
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
    </WebPageRoom>
  );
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
  screen: { flex: 1, alignSelf: 'stretch', backgroundColor: CommonColors.white },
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
    right: ratioW(20),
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

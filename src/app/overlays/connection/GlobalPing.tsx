import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { GlobalVariable } from '#/services/global-variable';
import { handleCheckPingNetwork, handleCheckPingSocket } from '#/services/ping';
import { trackingError } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { reportConnection } from './report';

/** The first check waits this many milliseconds, so that it doesn't slow down the start-up's requests. */
const FIRST_CHECK = 5000;
const CHECK_EVERY = 600_000;
const NOTICE_STAYS = 5000;

/**
 * The response time, in milliseconds, from which a connection counts as slow: learners would feel the delay
 * in a spoken lesson.
 */
const SLOW = 200;

/**
 * Checks the connection regularly. Returns whether to show a notice that it is slow, and a function that
 * hides the notice.
 */
function useSlowConnection() {
  const [isShown, setShown] = useState<boolean>();

  useEffect(() => {
    const mountedAt = Date.now();
    let notices = 0;
    let isGone = false;
    let hiding: ReturnType<typeof setTimeout> | undefined;

    const judge = (time: number) => {
      // Limits the notices to one for every ten minutes that the app has been open.
      const isDue = Date.now() - mountedAt >= CHECK_EVERY * notices;
      if (isGone || time < SLOW || !isDue) return;
      notices += 1;
      trackingError({ error_type: 'mang_cham' });
      setShown(true);
      clearTimeout(hiding);
      hiding = setTimeout(() => setShown(false), NOTICE_STAYS);
    };

    const check = async () => {
      GlobalVariable.maxPingUrl = await handleCheckPingNetwork();
      judge(GlobalVariable.maxPingUrl);
      GlobalVariable.maxPingSocket = await handleCheckPingSocket();
      judge(GlobalVariable.maxPingSocket);
    };
    // If a check fails, the next one simply tries again.
    const tryCheck = () => void check().catch(() => {});

    const first = setTimeout(tryCheck, FIRST_CHECK);
    const repeated = setInterval(tryCheck, CHECK_EVERY);
    return () => {
      isGone = true;
      clearTimeout(first);
      clearInterval(repeated);
      clearTimeout(hiding);
    };
  }, []);

  useEffect(() => {
    if (isShown) reportConnection('network_unstable');
  }, [isShown]);

  return [isShown, () => setShown(false)] as const;
}

/** A short notice under the top edge, over every screen, when the connection is slow. */
export function GlobalPing() {
  const [isShown, hide] = useSlowConnection();
  const top = useNavPadding();

  // Most learners never see a notice. Drawing nothing before the first one keeps the start fast.
  if (isShown === undefined) return null;
  return (
    <View style={[styles.layer, { paddingTop: top }]}>
      <ElementAnimation isShow={isShown}>
        <TapSurface onPress={hide}>
          <Gradient
            accessible
            accessibilityRole="alert"
            colors={['#FF6847', '#D84B4B']}
            locations={[0.06, 0.93]}
            angle={107.64}
            style={styles.notice}
          >
            <Icon name="wifi" color={CommonColors.white} />
            <Text size={16} weight="semibold" style={styles.text}>
              Kết nối mạng không ổn định
            </Text>
          </Gradient>
        </TapSurface>
      </ElementAnimation>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  notice: {
    width: ratioW(351),
    height: ratioW(48),
    marginTop: ratioW(12),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(10),
  },
  text: { color: CommonColors.white },
});

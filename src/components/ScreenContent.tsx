import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { LOADING_MODE } from '#/constants/interface';
import { STACK_NAME } from '#/constants/route-names';
import { onBackPress } from '#/platform/input/back-button';
import { goBack, navigationRef, setRoot } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GlobalError } from './failures/GlobalError';
import { Loading } from './loaders/Loading';
import { Pressable } from './Pressable';
import { TapShield } from './TapShield';
import { Text } from './Text';

/** Milliseconds of loading after which the learner is offered a way out. */
const SLOW_MS = 8000;

/** Goes one screen back, or home if there is no screen to go back to. */
export function leaveScreen() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) goBack();
  else setRoot(STACK_NAME.BOTTOM_TAB);
}

interface Props {
  /** `isLoading`, `isFailed` and `isEmpty` replace the content. If several are true, the first one wins. */
  isLoading?: boolean;
  isFailed?: boolean;
  isEmpty?: boolean;
  onReload?: () => void;
  /** Leaves the screen. By default it goes one screen back, or home if there is none. */
  onLeave?: () => void;
  /** Set it to `false` if the screen has another way out, such as a back button or the tab bar. */
  hasWayOut?: boolean;
  emptyText?: string;
  /** Shown while loading, instead of the spinner. */
  waiting?: ReactNode;
  children?: ReactNode;
}

/**
 * Shows what a screen has loaded, or instead a spinner, an error or a note that there is nothing. These
 * three offer a way out, the spinner only after a while. As soon as the way out is shown, the phone's Back
 * button leaves the screen too, even if the screen otherwise blocks that button during a lesson.
 */
export function ScreenContent({
  isLoading = false,
  isFailed = false,
  isEmpty = false,
  onReload,
  onLeave = leaveScreen,
  hasWayOut = true,
  emptyText = 'Chưa có gì ở đây cả.',
  waiting,
  children,
}: Props) {
  const leave = hasWayOut ? onLeave : undefined;
  if (isLoading) return <Waiting onLeave={leave}>{waiting}</Waiting>;
  if (isFailed) {
    return (
      <View style={styles.place}>
        <GlobalError handleReload={onReload} />
        {leave && <WayOut onLeave={leave} />}
      </View>
    );
  }
  if (isEmpty) {
    return (
      <View style={styles.place}>
        <View style={styles.empty}>
          <Image source={Images.img_empty} style={styles.picture} resizeMode="contain" />
          <Text size={16} style={styles.emptyText}>
            {emptyText}
          </Text>
          {onReload && <Link text="Tải lại" onPress={onReload} />}
        </View>
        {leave && <WayOut onLeave={leave} />}
      </View>
    );
  }
  return (
    <>
      {children}
      {/* Ignores the second tap of a double tap on "reload", which wasn't meant for the new content. */}
      <TapShield />
    </>
  );
}

function Waiting({ onLeave, children }: { onLeave?: () => void; children?: ReactNode }) {
  const [isSlow, setSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.place}>
      {children ?? (
        <Loading mode={LOADING_MODE.FULL} color={CommonColors.jade_green} style={styles.clear} />
      )}
      {isSlow && onLeave && <WayOut onLeave={onLeave} />}
    </View>
  );
}

/** A link that leaves the screen. The phone's Back button does the same. */
export function WayOut({ onLeave }: { onLeave: () => void }) {
  const { paddingBottom } = useSafeAreaPadding();
  const navigation = use(NavigationContext);

  useEffect(
    () =>
      onBackPress(() => {
        // Only the screen in front reacts to the Back button.
        if (navigation && !navigation.isFocused()) return false;
        onLeave();
        return true;
      }),
    [navigation, onLeave],
  );

  return (
    <View style={{ paddingBottom }}>
      <Link text="Quay lại" onPress={onLeave} />
    </View>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable style={styles.link} onPress={onPress}>
    <Text size={16} weight="bold" style={styles.linkText}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  place: { flex: 1 },
  clear: { backgroundColor: CommonColors.transparent },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(24),
    gap: ratioW(16),
  },
  picture: { width: ratioW(160), height: ratioW(160) },
  emptyText: { color: CommonColors.gray1, textAlign: 'center' },
  link: { alignSelf: 'center', padding: ratioW(16) },
  linkText: { color: CommonColors.gray4 },
});

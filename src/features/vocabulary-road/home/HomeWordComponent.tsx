/*
 * Lays out the Learn tab's home: a header with the logo, and below it the vocabulary road for that
 * tab's road. The branch switcher is passed down as a render function, because the loading state
 * it needs is known inside the road component. Of the two refs, one goes to the switcher and the
 * other to the road.
 */
import { Image } from 'expo-image';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Images } from '#/assets/images';
import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { BranchComponent } from '#/features/learn-feed/components/BranchComponent';
import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';
import { learnTabRoad } from '#/features/learn-feed/roads';
import { NotificationBell } from '#/features/notifications/components/NotificationBell';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { VocabularyRoad } from './VocabularyRoad';

/**
 * Both refs belong to the parent; this component passes them on and doesn't touch their handles.
 */
interface Props {
  /** Covers the home while the learner changes roads. */
  loadingRemoteRef: RefObject<GlobalLoadingHandle | null>;
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

/** The vocabulary road in the Learn tab. */
export function HomeWordComponent({ loadingRemoteRef, modalHighLightRef }: Props) {
  // The selector yields a boolean, so a new token in place of an old one doesn't render the home
  // again; signing in or out does.
  const isSignedIn = useSelector(({ user }: RootState) => !!user.access_token);

  // The road calls renderTop with its own loading flag and puts the result above the stage title.
  return (
    <View style={styles.home}>
      <View style={styles.header}>
        <Image source={Images.img_logo_on_light} style={styles.logo} contentFit="contain" />
        {isSignedIn && <NotificationBell />}
      </View>
      <VocabularyRoad
        road={learnTabRoad}
        modalHighLightRef={modalHighLightRef}
        covered={CommonSize.bottomTabHeight}
        renderTop={(isLoading) => (
          <View style={styles.branch}>
            <BranchComponent
              isLoadingContentLevel={isLoading}
              isTalking={false}
              loadingRef={loadingRemoteRef}
            />
          </View>
        )}
      />
    </View>
  );
}

/**
 * The header lines its content up at the bottom of its height. The branch has a fixed height of 16
 * + 40 = 56, whatever its content measures.
 */
const styles = StyleSheet.create({
  home: { flex: 1 },
  header: {
    height: ratioH(104),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioH(8),
    backgroundColor: CommonColors.white,
  },
  // Its placeholder is lower, and nothing below it may move.
  branch: { height: 16 + 40 },
  logo: { width: ratioW(130), height: ratioW(32) },
});

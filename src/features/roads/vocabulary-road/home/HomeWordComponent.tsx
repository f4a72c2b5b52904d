import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { BranchComponent } from '#/features/course/learn-feed/components/BranchComponent';
import { HomeTopBar } from '#/features/course/learn-feed/components/HomeTopBar';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import { learnTabRoad } from '#/features/course/learn-feed/roads';
import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { VocabularyRoad } from './VocabularyRoad';

interface Props {
  /** The loading overlay, shown while the learner switches to the other road. */
  loadingRemoteRef: RefObject<GlobalLoadingHandle | null>;
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

/** The vocabulary road in the Learn tab. */
export function HomeWordComponent({ loadingRemoteRef, modalHighLightRef }: Props) {
  return (
    <View style={styles.home}>
      <HomeTopBar>
        <Image source={Images.img_logo_on_light} style={styles.logo} contentFit="contain" />
      </HomeTopBar>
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

const styles = StyleSheet.create({
  home: { flex: 1 },
  // The height of the switch between the roads. It is fixed because the switch's placeholder is shorter, and
  // nothing below may move when the switch replaces its placeholder.
  branch: { height: 16 + 40 },
  logo: { width: ratioW(130), height: ratioW(32) },
});
